#include "people/FigureLook.h"

#include <algorithm>
#include <iterator>

#include "people/Palette.h"

namespace {
using namespace People;

constexpr Color kSkins[] = {kFair, kTan, kLight, kBrown, kFair, kDeep};
// Ginger is left to the player, whom one must find at a glance, and all other colours to the hairdresser.
constexpr Color kHairs[] = {kDark, kChestnut, kBlack, kBlond, kChestnut, kDark};
constexpr Color kClothes[] = {kBlue, kCoral, kYellow, kMint, kLilac, kPink, kOrange, kGreen};
using Hair = FigureLook::Hair;
constexpr Hair kShortStyles[] = {Hair::Short, Hair::Parted, Hair::Spiky, Hair::Curly},
               kLongStyles[] = {Hair::Bob, Hair::Long, Hair::Bun, Hair::Ponytail};

struct Draw {
    uint32_t state;

    // Neighbours in number look no more alike than anybody else.
    explicit Draw(uint32_t seed) : state(seed + 1) {
        for (uint32_t factor : {0x7FEB352Du, 0x846CA68Bu}) state = (state ^ state >> 16) * factor;
    }
    template <class T, size_t n>
    const T& From(const T (&list)[n]) {
        state = state * 1664525 + 1013904223;
        return list[(state >> 16) % n];
    }
};
template <class T, size_t n>
bool Has(const T (&list)[n], const T& item) {
    return std::find(std::begin(list), std::end(list), item) != std::end(list);
}
}  // namespace

FigureLook Varied(FigureLook look, uint32_t seed) {
    Draw draw(seed);
    Color skin = draw.From(kSkins);
    if (look.wish.tan == 0) look.skin = skin;  // who wants a tan comes pale
    look.hairColor = draw.From(kHairs);
    if (Has(kShortStyles, look.hair))
        look.hair = draw.From(kShortStyles);
    else if (Has(kLongStyles, look.hair))
        look.hair = draw.From(kLongStyles);
    // Gowns and uniforms say what somebody is here for; only street clothes change.
    if (look.top == FigureLook::Top::Shirt || look.top == FigureLook::Top::Dress)
        look.topColor = draw.From(kClothes);
    return look;
}

FigureBody Mix(const FigureBody& from, const FigureBody& to, float share) {
    constexpr float FigureBody::* traits[] = {&FigureBody::belly,    &FigureBody::behind, &FigureBody::bust,
                                              &FigureBody::lips,     &FigureBody::bald,   &FigureBody::grey,
                                              &FigureBody::wrinkles, &FigureBody::fluff,  &FigureBody::rash,
                                              &FigureBody::tan,      &FigureBody::poison, &FigureBody::burn};
    static_assert(sizeof(FigureBody) == std::size(traits) * sizeof(float));
    FigureBody body;
    for (auto trait : traits) body.*trait = glm::mix(from.*trait, to.*trait, share);
    return body;
}

FigureLook Healed(FigureLook look) {
    look.body = look.wish;
    look.extras &= ~FigureLook::kSickExtras;
    if (look.hat == FigureLook::Hat::Bandage) look.hat = FigureLook::Hat::None;
    return look;
}
