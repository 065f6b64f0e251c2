#include "vet/floor/areas/FoodTableVet.h"

#include "engine/Tween.h"
#include "services/Pool.h"

void FoodTableVet::ServeByWaiter(SceneObject& plate) {
    int& count = plate.Name() == kFish ? fishCount : steakCount;
    count = std::max(count - 1, 0);
    plate.SetParent(nullptr);
    KillTweens(plate);
    MoveTo(plate, Object().Position(), 0.1).With(Ease::Linear).Then([served = Ref(plate)] {
        Pool::GiveBack(served.Get());
    });
}
