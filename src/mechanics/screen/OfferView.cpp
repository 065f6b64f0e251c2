#include "mechanics/screen/OfferView.h"

#include "engine/interface/LoadingIcon.h"
#include "engine/interface/Pop.h"

OfferView OfferView::Make(SceneObject& canvas, const char* name, std::string_view title,
                          std::string_view prizeIcon) {
    Kit::Panel panel = Kit::MakePanel(canvas, name, title, 560, Kit::Tone::Orange);
    SceneObject& stage = MakeRect("Prize", &panel.content, {500, 220});
    Kit::AddRays(stage, "Rays", 300, {0, 10});
    Image& prize = Kit::AddIcon(stage, "Icon", prizeIcon, 150, {0, 14});
    Label& amount = Kit::AddCaption(stage, "Amount", "", 44, {400, 56}, {0, -82});
    Label& explanation = Kit::AddText(panel.content, "Text", "", 27, Kit::kText, {480, 76});
    explanation.wraps = true;

    Kit::ButtonParts free = Kit::AddButton(panel.buttons, "Free", "免费", Kit::Tone::Green);
    Kit::ButtonParts gems = Kit::AddButton(panel.buttons, "Gems", "3", Kit::Tone::Green, "gem");
    Kit::ButtonParts video = Kit::AddButton(panel.buttons, "Video", "免费", Kit::Tone::Purple, "video");
    free.button.waitsAtFirst = gems.button.waitsAtFirst = video.button.waitsAtFirst = true;
    Ring& circle = AddLoadingCircle(video);
    OfferView view{panel, prize, amount, explanation, free, video, gems, circle};
    view.Show(Ways::GemsAndVideo);
    return view;
}

void OfferView::Show(Ways ways) const {
    free.Object().SetActive(ways == Ways::Free);
    video.Object().SetActive(ways == Ways::Video || ways == Ways::GemsAndVideo);
    gems.Object().SetActive(ways == Ways::Gems || ways == Ways::GemsAndVideo);
}

void OfferView::Close() const { panel.card.Get<Pop>()->Close(panel.root); }
