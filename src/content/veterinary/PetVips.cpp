#include "content/veterinary/PetVips.h"

#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/people/RichVisitors.h"
#include "content/veterinary/PetPatients.h"
#include "engine/Animator.h"
#include "people/Figure.h"
#include "people/Looks.h"
#include "people/PersonController.h"
#include "vet/economy/VIPManagerVet.h"

// Walks beside the guest, and greets the house while they wait.
static void AddEscort(VIPManagerVet& vips) {
    using Look = FigureLook;
    static constexpr Look kEscort{.hair = Look::Hair::Parted,
                                  .top = Look::Top::Suit,
                                  .topColor = 0x3A4262_rgb,
                                  .trim = 0xFFC93C_rgb,
                                  .legsColor = 0x3A4262_rgb,
                                  .shoes = 0x2E3350_rgb,
                                  .extras = Look::Sunglasses,
                                  .height = 1.08f};
    SceneObject& escort = SceneObject::Make("Escort", &vips.vipPatient->Object(), {-0.85f, 0, -0.35f});
    escort.Add<Figure>(kEscort);
    vips.vipHelperAnimator = AddPersonAnimator(escort);
}

void AddPetVips(HospitalBuilder& builder) {
    auto& vips = SceneObject::Make("VIPManager", &builder.StageRoot(0)).Add<VIPManagerVet>();
    vips.spawnTimeFrequency = 300, vips.timer = 90;
    vips.vipPrizes = {10, 15, 20, 30, 45};
    EquipVips(builder, vips, *MakePetOwner().Get<PatientVet>(), Looks::kVips.subspan(2, 1));
    AddEscort(vips);
}
