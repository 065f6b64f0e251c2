// Notes that jump up, spin and fly to somebody, who is richer when they land; and stars and gems that fly to
// the HUD.
#pragma once
#include <deque>
#include <vector>

#include "engine/Component.h"
#include "engine/Easing.h"
#include "engine/SceneObject.h"
#include "mechanics/progress/RunningHospital.h"

struct NoteWay {
    double rise = 0.3, shrink = 0.1, home = 0.3;  // seconds
    float smaller = 1.5f;                         // by this it shrinks before it flies home
    Ease ease = Ease::Linear;                     // of the way home
};

// A note is kept as the player's from the start of its flight, and counts when it lands. What is still in the
// air when the game pauses or the scene ends is credited at once, since the pile is empty already.
class NoteFlights : public Component {
public:
    // Lifts the money, lets it fly to the target and credits it there.
    virtual void MoneyCollectAnimation(SceneObject& money, SceneObject& target, int moneyValue,
                                       Callback callback = nullptr) = 0;
    // Ends another flight of the same note.
    void Fly(SceneObject& money, SceneObject& target, int credit, NoteWay way = {},
             Callback whenLanded = nullptr);
    int OpenAmount() const;

    // ---- To try it out, with what the scene sets
    std::vector<Ref<SceneObject>> moneys;
    Ref<SceneObject> player;
    void TestCollect();

    // ---- Icons: thrown out around the middle of a canvas, then off to their counter
    void UIStarEffect(SceneObject* destination, float count, SceneObject* gameCanvas, float duration,
                      float delay);
    void UIGemEffect(SceneObject* destination, float count, SceneObject* gameCanvas, float duration,
                     float delay, bool addGem = false);

    void OnCreated() override { Hospital().Enter(*this); }
    void OnPaused() override { CreditAll(); }
    void OnQuitting() override { CreditAll(); }
    void OnDestroyed() override { CreditAll(); }

protected:
    virtual void OnTop() {}                                        // a note turns homewards
    virtual void Landing(const SceneObject& money, int credit) {}  // the note still has name and tag

private:
    struct Flight {
        Ref<SceneObject> note, target;
        int credit = 0;
        NoteWay way;
        Callback whenLanded;
    };
    Flight* Find(const SceneObject& money);
    void Shrink(SceneObject& money);
    void FlyHome(SceneObject& money);
    void Land(SceneObject& money);
    void CreditAll();

    std::deque<Flight> flights;  // places are used again
};
