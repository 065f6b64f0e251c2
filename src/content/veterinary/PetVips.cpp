#include "content/veterinary/PetVips.h"

#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/people/RichVisitors.h"
#include "content/veterinary/PetPatients.h"
#include "people/Looks.h"
#include "vet/economy/VIPManagerVet.h"

void AddPetVips(HospitalBuilder& builder) {
    auto& vips = SceneObject::Make("VIPManager", &builder.StageRoot(0)).Add<VIPManagerVet>();
    vips.spawnTimeFrequency = 300, vips.timer = 90;
    vips.vipPrizes = {10, 15, 20, 30, 45};
    EquipVips(builder, vips, *MakePetOwner().Get<PatientVet>(), Looks::kVips.subspan(2, 1));
}
