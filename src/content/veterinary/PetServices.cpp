#include "content/veterinary/PetServices.h"

#include "content/hospital/Services.h"
#include "content/interface/GemOfferView.h"
#include "content/interface/QuestPanel.h"
#include "content/interface/TimeBadge.h"
#include "content/veterinary/PetStaff.h"
#include "vet/economy/CompleteWithGemVet.h"
#include "vet/economy/CurrencyManagerVet.h"
#include "vet/economy/DailyQuestsVet.h"
#include "vet/economy/ProgressManagerVet.h"
#include "vet/economy/SaveSystemVet.h"
#include "vet/economy/TweenManagerVet.h"
#include "vet/economy/UIManagerVet.h"
#include "vet/floor/rooms/RoomManagerVet.h"

namespace {

HudBase& AddPetHud(SceneObject& services) {
    auto& hud = services.Add<UIManagerVet>();
    hud.completeWithGem =
        MakeGemOffer([](SceneObject& canvas) -> GemOffer& { return canvas.Add<CompleteWithGemVet>(); });
    return hud;
}

void AddPetWallet(SceneObject& services, const HudView& view) {
    auto& wallet = services.Add<CurrencyManagerVet>();
    TimeBadge badge = AddTimeBadge(view.clocks, "Double money", "cash");
    badge.object.Hide();
    wallet.TimerParent = badge.object;
    wallet.Timer2xText = badge.text, wallet.Timer2xFill = badge.fill;
    SceneObject::Make("MoneyFlights").Add<TweenManagerVet>();
}

constexpr ServiceClasses kForPets{
    .addSave = [](SceneObject& services) -> SaveBase& { return services.Add<SaveSystemVet>(); },
    .addHud = AddPetHud,
    .addWallet = AddPetWallet,
    .addProgress = [](SceneObject& services) -> ProgressBase& { return services.Add<ProgressManagerVet>(); },
    .addRegistries =
        [](SceneObject& services) {
            services.Add<RoomManagerVet>();
            AddPetStaffBoard(services);
        },
    .addQuests =
        [](SceneObject& services, const HudView& view) {
            services.Add<DailyQuestsVet>();
            services.Add<DailyQuestTimerVet>();
            AddQuestPanel(view, services);
        },
};

}  // namespace

HudView AddPetServices(int hospital) { return AddServices(hospital, kForPets); }
