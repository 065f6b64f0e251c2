#include "engine/Ref.h"

uint32_t LifeTable::Enter() {
    uint32_t place;
    if (unused.empty()) {
        place = uint32_t(entries.size());
        entries.emplace_back();
    } else {
        place = unused.back();
        unused.pop_back();
    }
    entries[place].isAlive = true;
    return place;
}

void LifeTable::Leave(uint32_t place) {
    entries[place].isAlive = false;
    entries[place].generation++;
    unused.push_back(place);
}
