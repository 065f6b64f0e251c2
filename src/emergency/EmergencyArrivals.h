// The patients of an emergency wave, from the ambulance to a bed and home again. Two more than there are beds
// are in the ward at a time; they wait in a line, and the others in the ambulance.
#pragma once
#include <array>

#include "engine/Component.h"
#include "mechanics/guests/WaitLine.h"

class AmbulanceBay;
class EmergencyArea;
class EmergencyBed;
class Patient;

class EmergencyArrivals final : public Component {
public:
    std::vector<Ref<Patient>> currentPatients;  // in the order in which they came
    bool HasPatients() const { return !currentPatients.empty(); }

    void Receive();          // a whole wave
    void SendWaitingAway();  // they were saved without a bed
    EmergencyBed* AvaiableBed() const;

    // ---- From the scene
    Ref<EmergencyArea> area;
    Ref<AmbulanceBay> bay;
    WaitLine<Patient> line;
    Ref<SceneObject> enterCheckPoint, exitCheckPoint, wayOut;  // wayOut: of the hospital
    std::array<Ref<SceneObject>, 3> ftueCheckPoint;  // where the first wave waits for the ward to open
    Ref<SceneObject> fakeTransformForPatient;        // the camera follows it; it rides with the first patient

private:
    Routine CustomerCreator();
    void SpawnCustomer(int number);
    Routine Stay(Ref<Patient> patient, int number);
    Routine WaitForOpening(Ref<Patient> patient, int number);
    Routine WaitForBed(Ref<Patient> patient);
    void Leave(Ref<Patient> patient);  // makes room for the next one
    Routine GoExit(Ref<Patient> patient, bool isHealed);
    bool IsNext(const Patient& patient) const;
    int MaxCustomerCount() const;  // at a time
    bool IsTimeNearlyUp(float seconds) const;
    static int GetCustomerType(int number);

    int inAreaCustomerCount = 0;
};
