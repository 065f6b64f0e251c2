#include "content/interface/Departments.h"

#include "mechanics/progress/RunningHospital.h"
#include "rooms/Room.h"

static constexpr DepartmentRecord kMedicalDepartments[] = {
    {Room::PrimaryCareRoom, "全科", "heart", 10},    {Room::PhysicalTherapyRoom, "理疗科", "dumbbell", 12},
    {Room::MaternityRoom, "产科", "baby", 14},       {Room::PsychiatryRoom, "心理科", "cloud", 15},
    {Room::PandemicRoom, "传染病科", "pill", 16},    {Room::ThematicSurgeryRoom, "外科", "bed", 18},
    {Room::IntensiveCare, "重症监护室", "plus", 20},
};
static constexpr DepartmentRecord kBeautyDepartments[] = {
    {Room::BreastRoom, "隆胸室", "camera", 10},       {Room::HairRoom, "植发室", "hair", 11},
    {Room::BigButRoom, "提臀室", "peach", 12},        {Room::AntiAgingRoom, "抗衰老室", "hourglass", 13},
    {Room::LipsRoom, "唇部整形室", "lips", 14},       {Room::HairRemovalRoom, "脱毛室", "razor", 15},
    {Room::MassageRoom, "按摩室", "lotus", 16},       {Room::DentalRoom, "牙科护理室", "tooth", 17},
    {Room::Dermatology, "皮肤科室", "magnifier", 18}, {Room::Botox, "肉毒素注射室", "syringe", 19},
};

std::span<const DepartmentRecord> DepartmentsOf(int hospital) {
    if (hospital == kMedicalHospital) return kMedicalDepartments;
    if (hospital == kBeautyHospital) return kBeautyDepartments;
    return {};
}
