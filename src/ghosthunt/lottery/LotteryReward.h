// One prize on the wheel, and how it shows that the light passes over it, that it was won, or that it is
// being paid.
#pragma once
#include "engine/SceneObject.h"

class Image;
class Label;

class LotteryReward final : public Component {
public:
    // ---- From the scene
    Ref<Image> backgroundLight;
    Ref<SceneObject> rewardImage;  // the picture
    Ref<SceneObject> Particle;     // rays behind it while it is won
    Ref<SceneObject> x2Object;     // tells how often
    Ref<Label> xText;

    void Light(double seconds);
    void Dim(double seconds);

    void PlayRewardAnimation();  // of a single spin

    // ---- Of ten prizes at once. Each is won first, and collected when all are.
    void PlayRewardAnimation10x(bool fastForward);
    void CollectRewardAnimation10x();
    void ResetRewardAnimation10x();

    void Describe(Report& report) const override;

private:
    void ShowTimes();
    void Swing(double pace);

    bool isWon = false;
    int xCount = 1;  // times that it was won and not collected yet
};
