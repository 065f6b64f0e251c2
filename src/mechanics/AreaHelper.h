// Cleans the spots of a service field, and waits at a post until the field calls.
#pragma once
#include "mechanics/NPCBase.h"

class ServiceField;
class ServiceSpot;

class AreaHelper : public NPCBase {
public:
    Ref<ServiceField> field;

    // `willLevelUp`: the camera is needed elsewhere.
    void UpgradeHelper(bool willLevelUp);
    std::string EventSource() const { return "PlayAreaHelper" + std::to_string(index); }

protected:
    const StaffSettings& Settings() const override;
    const std::vector<float>* SpeedLevels() const override;
    Routine StartUp() override;

    bool FindJob() override;
    Vector3 JobPlace() const override;
    bool IsJobOpen() const override;
    Routine Work() override;
    void EndJob() override;

private:
    Ref<ServiceSpot> spot;  // that they are busy with
};
