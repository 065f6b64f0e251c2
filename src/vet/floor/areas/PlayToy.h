// Something to jump over, crawl through or dive into.
#pragma once
#include "mechanics/rooms/ServiceSpot.h"

class ModelView;
class PatientVet;

// While the owner watches, the pet runs its course. Then it catches its stick, and carries it home.
class PlayToy final : public ServiceSpot {
public:
    // ---- What the scene sets
    Ref<SceneObject> petSitPoint, petFinishPoint;  // where the course begins, and where the stick flies to
    // The stops between them. Their names say how the pet gets there, "Move" or "Jump", or what it does where
    // it is, by the clips of pets.
    std::vector<Ref<SceneObject>> playPositions;
    Ref<ModelView> toySkin;  // the dirt: there is as much as its blend shape says

protected:
    Routine Serve(Ref<PatientBase> patient) override;
    Routine SayGoodbye(Ref<PatientBase> patient) override;
    Routine SendHome(PatientBase& patient) override;
    void ShowClean() override;
    float PlayerSeconds() const override;

private:
    Routine AnimalPlayAnimation(Ref<PatientVet> patient);
    Routine GiveFoodToPet(Ref<PatientVet> patient);
};
