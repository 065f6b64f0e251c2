// How a new player becomes a doctor, told at the very first start.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class Button;
class Image;
class NavAgent;

// The player chooses a doctor, and sees them dream of university, at university dream of the job, and come to
// the hospital on their first day. There the game begins: until then nobody may leave, walk or be shown
// anything else. A story that was broken off is told again from its beginning.
class GameStory final : public Component, public Single<GameStory> {
public:
    // One of the two that can be chosen.
    struct Doctor {
        Ref<SceneObject> ChooseBg;  // the card
        Ref<Button> ChooseButton;
        std::vector<Ref<SceneObject>> appearances;  // as pupil, student and grown-up, and in both dreams
    };
    // A thought rises: two small bubbles, then the one with the picture.
    struct Dream {
        Ref<SceneObject> Baloon1, Baloon2, SpeechBaloon;
    };

    // ---- What the scene sets
    Doctor doctors[2];  // by their numbers among the characters: the man, the woman
    Ref<SceneObject> ChooseGenderPanel;
    Ref<SceneObject> PrimarySchool, University, EndOfStory;
    Dream schoolDream, uniDream;

    Ref<SceneObject> StoryCam;  // begins at school
    Ref<SceneObject> CamCloseTransform, UniCamInitialTransform, UniCloseCamTransform,
        EndOfInitialCamTransform, GameCamTransform;

    Ref<NavAgent> EndPlayerNavmesh;                                        // the doctor on the first day
    Ref<SceneObject> EndPlayerTargetTransform, EndPlayerTargetTransform3;  // the door, and where play begins
    Ref<SceneObject> OriginPlayer;  // the figure that the player moves later

    Ref<Image> cloudBg;
    std::vector<Ref<SceneObject>> CloudListL, CloudListR;

    // ---- For those who come after it
    static bool IsTold();  // to this player, some day
    static bool IsRunning() { return Instance() && Instance()->IsActive(); }

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    Routine Tell();
    Routine LetChoose();
    void Choose(int doctor);
    Routine CamFocusEI();
    Routine GoToSchool();
    Routine Study();
    Routine StartWork();

    void CloudOpenClose(bool isOpen);
    Routine ShowScene(Ref<SceneObject> before, Ref<SceneObject> next, Ref<SceneObject> view);
    Routine ThinkOf(Dream dream);

    int chosen = -1;  // nobody yet
};
