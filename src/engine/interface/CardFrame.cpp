#include "engine/interface/CardFrame.h"

#include <algorithm>

#include "engine/interface/Layout.h"

void CardFrame::Arrange() {
    SceneObject* card = Object().Child(0);
    UiRect* inner = card ? card->Get<UiRect>() : nullptr;
    if (!inner) return;
    if (Layout* layout = card->Get<Layout>()) layout->Arrange();  // its size depends on what it holds
    Vector2 share = Rect().Size() / (inner->Size() + margin * 2.0f);
    float scale = std::min({1.0f, share.x, share.y});
    if (Object().LocalScale().x != scale) Object().SetLocalScale(Vector3(scale));
}
