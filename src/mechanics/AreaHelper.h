// Whoever is hired to clean the spots of a service field. They wait at their post until the field calls them.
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
