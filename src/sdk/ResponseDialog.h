// A question of the phone's partners with two buttons. Whoever opens it says which dialog is shown and who
// hears the answer.
#pragma once
#include <functional>
#include <string>

#include "engine/Event.h"
#include "engine/SceneObject.h"

namespace Qz {

class ResponseDialog final : public Component {
public:
    using Callback = std::function<void(bool isSure, const std::string& info)>;

    void OnClick_Sure() { Answer(true); }
    void OnClick_Cancel() { Answer(false); }

    Ref<SceneObject> sureBtn, cancelBtn, title;

    static inline PerRun<Ref<ResponseDialog>> item;
    static inline PerRun<std::string> info;  // handed back with the answer
    static inline PerRun<Callback> callBack;

private:
    static void Answer(bool isSure);
};

}  // namespace Qz
