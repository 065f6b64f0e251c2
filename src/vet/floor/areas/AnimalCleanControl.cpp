#include "vet/floor/areas/AnimalCleanControl.h"

#include "engine/Random.h"
#include "people/PetFigure.h"

using Clothes = PetLook::Clothes;

void AnimalCleanControl::DirtyAnimal() {
    figure->look = Looks::Healed(figure->look);
    figure->look.dirt = 1;
    dirty->Show();
}

void AnimalCleanControl::CleanAnimal() {
    figure->look.dirt = 0;
    dirty->Hide();
    WearUp();
}

void AnimalCleanControl::WearUp() {
    constexpr Clothes kWears[] = {Clothes::Bow, Clothes::Cape, Clothes::PartyHat};
    figure->look.clothes = kWears[Random::Range(0, int(std::size(kWears)))];
}

void AnimalCleanControl::CloseWear() { figure->look.clothes = Clothes::None; }

void AnimalCleanControl::OnHidden() {
    CloseWear();
    figure->look.dirt = 0;
    dirty->Hide();
}
