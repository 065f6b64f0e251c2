#include "porting/SetCn.h"

#include <algorithm>

namespace Kx {

namespace {
constexpr Caption kLabels[] = {
    {"FOAM ROOM", "泡沫房"},
    {"TANNING", "美黑"},
    {"PANDEMIC", "流行病"},
    {"X-RAY", "X 光片"},
    {"STAFF", "职员"},
    {"HAIR EXTENSION", "接发"},
    {"HAIR REMOVAL", "脱毛"},
    {"TATTOO", "刺青"},
    {"RELAXATION AREA", "休闲区"},
    {"TOY", "玩具"},
    {"LIPS", "嘴唇"},
    {"SURGERY", "外科"},
    {"ROOM", "房间"},
    {"ULTRASONIC", "超声"},
    {"ANTI-AGING", "抗衰老"},
    {"MEASUREMENT", "测量"},
    {"UPGRADE", "升级"},
    {"LIGHTSTIM ROOM", "光疗室"},
    {"GENDER-TRANSFORM", "性别转变"},
    {"WASHINGAREA", "清洗区"},
    {"INTENSIVE CARE", "重症监护室"},
    {"MATERNITY", "产科"},
    {"TOILET", "厕所"},
    {"DOCTOR", "医生"},
    {"SPEED", "速度"},
    {"NURSE", "护士"},
    {"E.R.", "急诊室"},
    {"MRI", "核磁共振"},
    {"RECEPTIONIST", "前台"},
    {"NEW HOSPITAL", "新医院"},
    {"STEAM ROOM", "蒸汽房"},
    {"BLOOD TEST", "验血"},
    {"JANITOR", "清洁工"},
    {"MASSAGE", "推拿"},
    {"OXYGEN ROOM", "氧气房"},
    {"HAIR IMPLANT", "毛发移植"},
    {"HAIRDYE", "染发"},
    {"BUTT LIFTING", "提臀"},
    {"XRAY", "X 光"},
    {"BED", "病床"},
    {"EXERCISE ROOM", "健身房"},
    {"EXPAND", "扩展"},
    {"DRIP", "输液"},
    {"TANNING BED", "美黑床"},
    {"DENTAL", "牙科"},
    {"MAKE UP", "上妆"},
    {"HELPER", "助手"},
    {"RESTAURANT", "餐厅"},
    {"DERMATOLOGY", "皮肤病学"},
    {"WAITER", "服务员"},
    {"PSYCHIATRY", "精神病治疗"},
    {"BOTOX", "肉毒素"},
    {"VETERINARY", "兽医"},
    {"PHYSICAL THERAPY", "理疗"},
    {"DERMATOSKOP", "皮肤镜检查"},
    {"ECT", "电疗"},
};
}  // namespace

std::string_view SetCn::Translate(std::span<const Caption> table, std::string_view english) {
    auto caption = std::ranges::find(table, english, &Caption::english);
    return caption == table.end() ? std::string_view() : caption->chinese;
}

void SetCn::SetCN(std::string_view str, Label& text) {
    std::string_view chinese = Translate(kLabels, str);
    if (!chinese.empty()) text.SetText(chinese);
}

Routine SetCn::WiatShowCn() {
    co_await NextFrame();
    co_await NextFrame();
    if (text) SetCN(text->text, *text);
}

}  // namespace Kx
