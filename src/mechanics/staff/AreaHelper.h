// Cleans the spots of a service field, and waits at a post until the field calls.
#pragma once
#include "mechanics/staff/AreaStaff.h"

class ServiceField;
class ServiceSpot;

class AreaHelper : public AreaStaff {
public:
    Ref<ServiceField> field;

    std::string EventSource() const override { return "PlayAreaHelper" + std::to_string(index); }

protected:
    const StaffSettings& Settings() const override;
    bool FindJob() override;
    Vector3 JobPlace() const override;
    bool IsJobOpen() const override;
    Routine Work() override;
    void EndJob() override;

private:
    Ref<ServiceSpot> spot;  // that they are busy with
};
