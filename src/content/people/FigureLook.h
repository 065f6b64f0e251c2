// What a person looks like: plain values, so that a table row dresses a nurse, a patient or the player.
#pragma once
#include "engine/Math.h"

consteval Color operator""_rgb(unsigned long long hex) { return Color::Hex(uint32_t(hex)); }

struct FigureLook {
    enum class Hair : uint8_t {
        Bald,
        Short,
        Parted,
        Spiky,
        Curly,
        Balding,
        Bob,
        Long,
        Bun,
        Ponytail,
        Pigtails,
        Afro,
    };
    enum class Hat : uint8_t {
        None,
        NurseCap,
        SurgeonCap,
        Cap,
        Crown,
        Chef,
        Helmet,
        Beret,
        Straw,
        Cowboy,
        TopHat,
        Party,
        Halo,
        BunnyEars,
        Towel,
        Bandage,
        Bow,
        Headset,
        Pilot,
        Goggles,
        Tiara,
        Space,
    };
    enum class Top : uint8_t { Shirt, Scrubs, Coat, Gown, Dress, Suit, Vest, Overalls, Robe };
    enum class Legs : uint8_t { Trousers, Shorts, Skirt, Bare };
    // Worn or carried besides; any number of them.
    enum Extra : uint32_t {
        Glasses = 1 << 0,
        Sunglasses = 1 << 1,
        Beard = 1 << 2,
        Moustache = 1 << 3,
        Mask = 1 << 4,
        Stethoscope = 1 << 5,
        ArmCast = 1 << 6,
        LegCast = 1 << 7,
        Crutch = 1 << 8,
        Handbag = 1 << 9,
        Backpack = 1 << 10,
        Cape = 1 << 11,
        Wings = 1 << 12,
        Rash = 1 << 13,
        FullLips = 1 << 14,
        ToothPack = 1 << 15,
        Wrinkles = 1 << 16,
        Fluff = 1 << 17,
        Belly = 1 << 18,
        Behind = 1 << 19,
        Bust = 1 << 20,
        Badge = 1 << 21,
        Thermometer = 1 << 22,
        Tears = 1 << 23,
        Plaster = 1 << 24,
        Lashes = 1 << 25,
        Necklace = 1 << 26,
        Cane = 1 << 27,
    };
    // What treatment takes away; the rest stays for life.
    static constexpr uint32_t kSickExtras = Mask | ArmCast | LegCast | Crutch | Rash | ToothPack | Wrinkles |
                                            Fluff | Thermometer | Tears | Plaster | Cane;

    Color skin = 0xFFD9BD_rgb;
    Hair hair = Hair::Short;
    Color hairColor = 0x4A3A35_rgb;
    Hat hat = Hat::None;
    Color hatColor = 0xF7FAFF_rgb;
    Top top = Top::Shirt;
    Color topColor = 0x6DB5FF_rgb;
    Color trim = 0xF7FAFF_rgb;  // collar, tie, stripes, shirt below a coat
    Legs legs = Legs::Trousers;
    Color legsColor = 0x56648C_rgb;
    Color shoes = 0xF4F7FF_rgb;
    uint32_t extras = 0;
    float height = 1;  // children 0.72
    float girth = 1;

    bool Has(uint32_t extra) const { return extras & extra; }
    bool IsIll() const { return Has(kSickExtras) || hat == Hat::Bandage; }  // and doesn't smile
};

// The same clothes on somebody else: hair, skin and colours drawn from `seed`. Grey hair stays grey.
FigureLook Varied(FigureLook look, uint32_t seed);
// As the patient goes home: no bandages, no crutch.
FigureLook Healed(FigureLook look);
