// Where a bottle of dye is handed over to whoever sits in the chair.
#pragma once
#include "engine/SceneObject.h"
#include "stations/DyeRecipe.h"

class HairDyeCustomer;
class HairDyeHelper;
class HairDyeStation;

// The player only has to stand there with a bottle. Whoever comes first, player or helper, serves the guest.
class HairDyeCustomerPoint final : public Component {
public:
    Ref<HairDyeStation> hairdyeStation;
    Ref<HairDyeCustomer> currentCustomer;  // sits there and waits for a colour
    bool blocked = false;                  // to the player
    bool itemDroped = false;               // they have got one
    DyeType dropedDye = DyeType::Null;     // which one, as far as they can tell
    Color defaultColor;                    // of their hair before

    bool IsSomebodyWaiting() const { return currentCustomer && !isServed; }
    void Welcome(HairDyeCustomer& customer);
    void Clear();  // the guest has left, or the next one comes
    Routine GetItemFromHelper(Ref<SceneObject> item, Ref<HairDyeHelper> helper);

    void OnZoneStay(Collider& other) override;
    void Describe(Report& report) const override;

private:
    Routine GetItemForCustomer();
    Routine DyeHair(Ref<SceneObject> bottle, Color color);

    bool isServed = false;  // a bottle is on its way
};
