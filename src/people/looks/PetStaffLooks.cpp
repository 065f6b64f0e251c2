// The staff of the animals' hospital. Receptionists wear cat's ears and waiters dog's ears; the others are
// told apart by their hats.
#include "people/Looks.h"
#include "people/looks/Wardrobe.h"

namespace Looks {
namespace {
using namespace Wardrobe;

constexpr FigureLook Receptionist(Color color, FigureLook::Hair hair, Color hairColor, Color skin) {
    return {.skin = skin,
            .hair = hair,
            .hairColor = hairColor,
            .hat = CatEars,
            .hatColor = hairColor,
            .top = Suit,
            .topColor = color,
            .trim = kYellow,
            .legs = FigureLook::Legs::Skirt,
            .legsColor = color};
}
constexpr FigureLook receptionists[] = {Receptionist(kGreen, Bob, kGinger, kFair),
                                        Receptionist(kBlue, Bun, kDark, kBrown),
                                        Receptionist(kMagenta, Long, kBlond, kLight)};

constexpr FigureLook Waiter(Color waistcoat, Color tie, Color ears, uint32_t extras) {
    return {.hair = Parted,
            .hairColor = kChestnut,
            .hat = DogEars,
            .hatColor = ears,
            .top = Suit,
            .topColor = waistcoat,
            .trim = tie,
            .legsColor = kInk,
            .shoes = kInk,
            .extras = extras};
}
constexpr FigureLook waiters[] = {
    Waiter(kInk, kRed, kWood, 0),
    Waiter(kNavy, kYellow, kWood, Moustache),
    Waiter(kRed, kWhite, kDark, Moustache),
    Waiter(kViolet, kGold, kDark, Moustache | Badge),
    Waiter(kGold, kRed, kWhite, Moustache | Cape),
};

// Farmers, who bring the feed.
constexpr FigureLook Loader(Color overalls, Color shirt, Color hat, uint32_t extras) {
    return {.skin = kTan,
            .hair = Short,
            .hat = Straw,
            .hatColor = hat,
            .top = Overalls,
            .topColor = overalls,
            .trim = shirt,
            .legsColor = overalls,
            .shoes = kWood,
            .extras = extras,
            .girth = 1.1f};
}
constexpr FigureLook petLoaders[] = {
    Loader(kNavy, kRed, kYellow, 0),
    Loader(kTeal, kYellow, kYellow, 0),
    Loader(kViolet, kOrange, kOrange, Beard),
    Loader(kInk, kGold, kGold, Beard),
};

constexpr FigureLook Trainer(Color shirt, Color cap, uint32_t extras) {
    return {.hair = Pigtails,
            .hairColor = kPink,
            .hat = Cap,
            .hatColor = cap,
            .topColor = shirt,
            .trim = kWhite,
            .legs = Shorts,
            .legsColor = kWhite,
            .shoes = cap,
            .extras = extras};
}
constexpr FigureLook trainers[] = {
    Trainer(kBlue, kYellow, 0),
    Trainer(kGreen, kOrange, 0),
    Trainer(kOrange, kBlue, Necklace),
    Trainer(kMagenta, kViolet, Necklace | Sunglasses),
    Trainer(kViolet, kGold, Necklace | Sunglasses | Cape),
};
}  // namespace

constinit const Table kPetReceptionists = receptionists, kWaiters = waiters, kPetLoaders = petLoaders,
                      kPlayHelpers = trainers;
// In a raincoat and a shower cap, as animals shake themselves.
// clang-format off
constinit const FigureLook kWashingHelper{.hair = Curly, .hairColor = kGinger, .hat = SurgeonCap,
    .hatColor = kPink, .top = Coat, .topColor = kYellow, .trim = kGold, .legsColor = kYellow,
    .shoes = kTeal};
// clang-format on
}  // namespace Looks
