// The floor pad that is stood on to buy something: a marker with an icon of what it sells, a caption and the
// price that is left. It finds out by itself what hangs above it.
#pragma once
#include <string>
#include <string_view>

#include "engine/SceneObject.h"

class Canvas;
class Collider;
class Image;
class Label;

class PaymentPoint final : public Component {
public:
    std::string nameString;  // caption in place of the kind's own
    std::string icon;        // the same for the picture

    Ref<Collider> paymentCollider;
    Ref<Image> image, coin;
    Ref<SceneObject> HealingJourneyPaymentPoint, bulletPaymentPoint;
    Ref<SceneObject> plate;  // behind the lifted face, which covers the next pad's
    Ref<Label> infoTM, priceTM, HealingJourneyPaymentPointText, bulletPaymentPointText;
    Ref<Canvas> face;                                // grows in each time the pad shows
    Ref<SceneObject> _variantDefault, _variantWide;  // its shapes: departments have the wide one

    void ShowPrice(int needed);
    void ShowJourneyBadge(bool shown, std::string_view text);
    void ShowBulletBadge(bool shown, std::string_view text);
    // Above the player's head while they stand on the pad, where they still read how much is left.
    void LiftFace(bool isLifted);
    // Changes the shape, where the remote feature "ui_change" is on.
    void RefreshVariant(bool isWide);
    // A burst that stays while the pad goes.
    void PlayComplete();
    // Writes what an English name is called on the pads.
    static void SetCN(Label& text, std::string_view name);
    static std::string CaptionOf(std::string_view name);

    void OnShown() override;
    void OnHidden() override { LiftFace(false); }

private:
    void SetImage();
};
