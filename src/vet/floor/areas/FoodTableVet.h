// A table of the food area, where a pet eats what its owner has ordered.
#pragma once
#include <array>
#include <string_view>
#include <vector>

#include "mechanics/player/CallsPlayer.h"
#include "vet/floor/patients/PatientVet.h"

class Image;
class Label;
class Storage;

// Floats over a table, with a line for each dish: its picture, and how many are still wanted.
struct OrderPanel {
    struct Line {
        Ref<Image> picture;
        Ref<Label> count;
    };
    Ref<SceneObject> object;
    std::vector<Line> lines;
};

// The owner sits down, the pet jumps onto its cushion, and both wait for their plates: the player's, who only
// has to walk past with them, or a waiter's. After the meal they pay and go home.
class FoodTableVet final : public Component, public CallsPlayer {
public:
    static constexpr std::string_view kFish = "Fish", kSteak = "Steak";  // kinds of the pool
    static constexpr std::array kDishes{kFish, kSteak};

    // ---- What the scene sets
    Ref<SceneObject> patientWaitPoint, petSitPoint;
    Ref<SceneObject> waiterPoint;   // where a waiter serves
    Ref<SceneObject> servingPlace;  // where the player does
    Ref<SceneObject> dinner;        // in the pet's bowl
    OrderPanel panel1, panel2;      // for one dish, and for two
    Ref<Storage> moneyStorage;

    // ---- Its guests
    bool isFull = false;  // from the invitation until the pet is back at its owner's side
    void SendPatientThisTableVoid(PatientVet& patient);
    Routine SendPatientThisTable(Ref<PatientVet> patient);

    // ---- Their order
    int fishCount = 0, steakCount = 0;    // plates that are still wanted
    int memoryFish = 0, memorySteak = 0;  // as it was placed: this is paid for
    bool waiterIsHere = false;            // somebody has taken the order

    void OrderSomething();
    void Order(std::string_view first, int firstCount, int secondCount);  // none of the second: one dish
    int Wanted(std::string_view dish) const { return dish == kFish ? fishCount : steakCount; }
    bool IsDinnerReady() const { return fishCount <= 0 && steakCount <= 0; }
    void GetItemForOrder();  // out of the player's hands
    // The plate flies to the table. One that nobody has ordered is gone, too.
    void ServeByWaiter(SceneObject& plate) { ThrowItemIn(plate, 0.1); }
    void SpawnMoney(Vector3 spawnPosition);

    std::optional<PlayerCall> CallPlayer() const override;
    void OnHidden() override { playerIn = false; }
    void OnZoneEnter(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void Describe(Report& report) const override;

private:
    Routine Dine(Ref<PatientVet> patient);
    Routine EatingAnimation(Ref<PatientVet> patient);
    void ThrowItemIn(SceneObject& plate, double seconds);
    void UpdateOrderText();
    void Clear();  // for the next guest

    std::string_view firstDish = kFish;  // in the upper line
    bool playerIn = false;               // may wait for an order with the plates in hand
};
