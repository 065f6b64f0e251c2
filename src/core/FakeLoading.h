// The picture over a scene that has just been opened, while its first seconds pass.
#pragma once
#include "engine/Component.h"
#include "engine/Event.h"

class Image;

// The bar goes on where the start of the game left it. In a hospital it fills and leaves; on the map it leads
// into the next hospital.
class FakeLoading : public Component {
public:
    static inline Event<bool> OnLoadingStatusChange;  // true: the picture is up

    static inline PerRun<bool> isSkipped;  // somebody opened the scene by its name to see it at once

    bool isMapScene = false;
    Ref<Image> fillImage;
    double startTime = 0;  // real seconds

    static Routine Gone();  // ends when there is none any more

    void OnCreated() override;
    void OnStarted() override;
    void OnHidden() override { OnLoadingStatusChange(false); }

private:
    Routine Fill(float share);
    Routine ShowHospital();
    Routine LeaveMap();
    void DropMoney();
};
