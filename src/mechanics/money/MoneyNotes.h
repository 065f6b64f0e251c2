// Money lies about as notes. A note's name is its worth, its tag says where the income came from, and its
// layer whether it lies or flies.
#pragma once
#include <string_view>

#include "engine/SceneObject.h"

class OwedMoney;
class Storage;

// The tag of notes from a bag of money. The player has paid for them, so they are kept as theirs from then
// on, wherever they lie.
inline constexpr std::string_view kBagIncome = "moneyBagIncome";

// Every note bears it: the place that owes its worth to the player.
struct Debtor final : Component {
    Ref<OwedMoney> place;
};

struct NoteLook {
    bool thick = false;  // twice the money
    std::string_view tag = "Untagged";
    OwedMoney* owedBy = nullptr;  // where it lies; none: the player has it already, or never will
};

// From the pool "Money"; none while there is no pool.
Ref<SceneObject> TakeNote(int value, Vector3 at, NoteLook look = {});
// 0 when the name is no number.
int NoteValue(const SceneObject& note);
// Owed from now on, it hops from `at` onto the pile. Whether there is room is the payer's business.
void PayIntoPile(Storage& pile, int value, Vector3 at, NoteLook look = {});
// The same where a full pile takes no more, and the payment is lost. `factor`: 2 where double money counts.
void PayUnlessFull(Storage& pile, int value, Vector3 at, int factor = 1);
// For one note more. Those that the player took from afar have left their places.
bool HasRoom(Storage& pile);
// Somebody takes it to the player: where it lay, nothing is owed for it any more. Belongs into the frame in
// which it is promised to the player.
void SettleNote(SceneObject& note);
// Neither picked up nor on its way to somebody.
bool LiesThere(const Ref<SceneObject>& note);
// To its pool, plain again.
void ReturnNote(SceneObject& note);
