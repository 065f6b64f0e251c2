// A shelf with bottles of one colour.
#pragma once
#include "mechanics/rooms/CounterBase.h"
#include "stations/DyeRecipe.h"

class HairDyeHelper;
class HairDyeStation;

// A player without dye takes a bottle along; into one that they have this colour is mixed, each only once. A
// hand that is full of other things throws the topmost away.
class HairDyeStorage final : public CounterBase {
public:
    DyeType dyeType = DyeType::YellowDye;
    Ref<HairDyeStation> hairDyeStation;
    bool blocked = false;  // to the player

    void SelectAction();
    void MixDyeWithPlayer();
    void MixDyeWithHelper(HairDyeHelper& helper);

    void OnShown() override;
    void OnHidden() override;
    void Describe(Report& report) const override;

protected:
    std::string_view ItemName() const override { return "HairDye"; }
    void Prepare(SceneObject& item) const override;
    bool IsOpen() const override;
    void Serve() override { SelectAction(); }

private:
    void Transfer();
    Ref<SceneObject> TakeBottle();

    CallId refill = 0;
};
