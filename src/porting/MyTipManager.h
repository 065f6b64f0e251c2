// A short notice over the game: "钻石不足". The next one takes its place and is shown as long.
#pragma once
#include "engine/interface/Label.h"
#include "porting/SingletonComponent.h"

namespace Kx {

class MyTipManager final : public SingletonComponent<MyTipManager> {
public:
    static constexpr const char* kName = "Kx.MyTipManager";
    static void ShowTip(std::string_view tip);
    static void EndTip();  // before its time

    Ref<Label> tipText;
    Ref<SceneObject> tipGo;

private:
    Routine HideTip();
    RunningRoutine myCor;
};

}  // namespace Kx
