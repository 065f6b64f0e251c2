#include "mechanics/progress/QuestTimerData.h"

#include <bit>
#include <cmath>

namespace {

constexpr std::string_view kLibrary = "Hospital, Version=1.0.0.0, Culture=neutral, PublicKeyToken=null";
constexpr char kEnd = 11;
constexpr size_t kValues = 4 + 8;                     // bytes
constexpr uint64_t kLocal = uint64_t(1) << 63;        // what clock the ticks are of
constexpr uint64_t kTicks = (uint64_t(1) << 62) - 1;  // without that

// Whole numbers have their lowest byte first.
void Append(std::string& out, uint64_t number, int bytes) {
    for (int i = 0; i < bytes; i++) out += char(number >> (8 * i));
}
uint64_t NumberAt(std::string_view from, size_t bytes) {
    uint64_t number = 0;
    for (size_t i = 0; i < bytes; i++) number |= uint64_t(uint8_t(from[i])) << (8 * i);
    return number;
}
void Append(std::string& out, std::string_view text) {  // all are shorter than 128 bytes
    out += char(text.size());
    out += text;
}

// All before the two values.
std::string Head(std::string_view className) {
    std::string head;
    auto number = [&head](int value) { Append(head, uint32_t(value), 4); };
    head += char(0);  // the stream: its root object, its header, its version
    number(1), number(-1), number(1), number(0);
    head += char(12);  // the library that the class is from
    number(2), Append(head, kLibrary);
    head += char(5);  // an object of the class with two members
    number(1), Append(head, className), number(2);
    Append(head, "timeRemaining"), Append(head, "lastLogoutTime");
    head += {0, 0, 11, 13};  // plain values: a decimal number and a date
    number(2);
    return head;
}

}  // namespace

std::string QuestTimerData::Write(std::string_view className) const {
    std::string file = Head(className);
    Append(file, std::bit_cast<uint32_t>(timeRemaining), 4);
    Append(file, (uint64_t(lastLogoutTime) & kTicks) | kLocal, 8);
    return file += kEnd;
}

std::optional<QuestTimerData> QuestTimerData::Read(std::string_view file, std::string_view className) {
    std::string head = Head(className);
    if (file.size() != head.size() + kValues + 1 || !file.starts_with(head) || file.back() != kEnd) return {};
    file.remove_prefix(head.size());
    QuestTimerData data{std::bit_cast<float>(uint32_t(NumberAt(file, 4))),
                        int64_t(NumberAt(file.substr(4), 8) & kTicks)};
    return std::isfinite(data.timeRemaining) ? std::optional(data) : std::nullopt;
}
