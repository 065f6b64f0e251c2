#include "content/interface/Departments.h"

#include "mechanics/RunningHospital.h"
#include "rooms/Room.h"

static constexpr DepartmentRecord kMedicalDepartments[] = {
    {Room::PrimaryCareRoom, "全科", 10},     {Room::PhysicalTherapyRoom, "理疗科", 12},
    {Room::MaternityRoom, "产科", 14},       {Room::PsychiatryRoom, "心理科", 15},
    {Room::PandemicRoom, "传染病科", 16},    {Room::ThematicSurgeryRoom, "外科", 18},
    {Room::IntensiveCare, "重症监护室", 20},
};
static constexpr DepartmentRecord kBeautyDepartments[] = {
    {Room::BreastRoom, "隆胸室", 10},    {Room::HairRoom, "植发室", 11},
    {Room::BigButRoom, "提臀室", 12},    {Room::AntiAgingRoom, "抗衰老室", 13},
    {Room::LipsRoom, "唇部整形室", 14},  {Room::HairRemovalRoom, "脱毛室", 15},
    {Room::MassageRoom, "按摩室", 16},   {Room::DentalRoom, "牙科护理室", 17},
    {Room::Dermatology, "皮肤科室", 18}, {Room::Botox, "肉毒素注射室", 19},
};

std::span<const DepartmentRecord> DepartmentsOf(int hospital) {
    if (hospital == kMedicalHospital) return kMedicalDepartments;
    return kBeautyDepartments;
}
