// Money of the player that still lies at one place of the hospital: on a pile, on a room's floor.
//
// It is written down when it is earned, and struck off in the frame in which somebody takes it to the player.
// So it lies there again when the game comes back, and even a killed game pays it exactly once.
#pragma once
#include <string>

#include "engine/SceneObject.h"
#include "mechanics/money/MoneyNotes.h"

class OwedMoney final : public Component {
public:
    int Amount() const { return amount; }
    void Owe(int value);
    void Settle(int value) { Owe(-value); }
    Ref<SceneObject> PutOut(int value, Vector3 at, NoteLook look = {});  // owed from now on

    // A part of the stored key: places need different names, or the same one below different parents.
    static std::string NameOf(const SceneObject& place);

    void OnCreated() override;
    void Describe(Report& report) const override;

private:
    int amount = 0;
    std::string key;
};
