#include "stations/CabinSequence.h"

#include <algorithm>
#include <iterator>

namespace {
using enum XRayRoom::RoomType;
using enum CabinEntry;
constexpr float kAtTheEnd = CabinSequence::kPaysAtTheEnd;

constexpr CabinSequence kSequences[] = {
    {XRAY, "XRAY", WalkIn, 0, 0, 0, 0, -1, true, true},
    {BloodTest, "BloodTest", Lie, 0, 1, 0.5f, 0, 0},
    {MRE, "MRE", Ride, 2, 1, 0.25f, kAtTheEnd, -1, false, true},
    {Syringe, "Syringe", Lie, 0, 1, 0.5f, kAtTheEnd},
    {Psychology, "Psychology", Sit, 0, 0, 0, 0.4f, -1, true},
    {Maternity, "Maternity", Ride, 2, 1, 0.25f, 0, -1, true},
    {Pandemic, "Pandemic", Ride, 3, 1, 0, 0.25f, -1, true},
    {Surgery, "Surgery", Ride, 2, 1, 0.25f, 0, -1, false, true},
    {Intensive, "Intensive", Lie, 0, 1, 0.5f, 0, 6},
};
}  // namespace

const CabinSequence& CabinSequence::Of(XRayRoom::RoomType kind) {
    auto found = std::find_if(std::begin(kSequences), std::end(kSequences),
                              [kind](const CabinSequence& sequence) { return sequence.kind == kind; });
    return found == std::end(kSequences) ? kSequences[0] : *found;
}
