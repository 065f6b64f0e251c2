#include "engine/drawing/ModelView.h"

#include <algorithm>

namespace {

float Brightness(const Color& color) { return color.r * 0.3f + color.g * 0.6f + color.b * 0.1f; }

// Darker parts stay darker than the rest of their material.
Color Shaded(const Color& fresh, const Color& part, const Color& first) {
    float share = std::clamp(Brightness(part) / std::max(Brightness(first), 0.05f), 0.5f, 1.5f);
    return {fresh.r * share, fresh.g * share, fresh.b * share, fresh.a};
}

void Bend(Part& part, const Part& towards, float share) {
    for (int column = 0; column < 4; column++)
        part.place[column] += (towards.place[column] - part.place[column]) * share;
    part.half = glm::mix(part.half, towards.half, share);
    part.rounding += (towards.rounding - part.rounding) * share;
    part.color = Mix(part.color, towards.color, share);
}

}  // namespace

void ModelView::SetModel(std::shared_ptr<const Model> newModel) {
    model = std::move(newModel);
    isStale = true;
}

Bounds ModelView::Extent() const {
    return model ? Transformed(model->Extent(), Object().WorldMatrix()) : Bounds{};
}

const ModelView::Slot* ModelView::FindSlot(std::string_view name) const {
    auto found = std::find_if(slots.begin(), slots.end(), [&](auto& slot) { return slot.name == name; });
    return found == slots.end() ? nullptr : &*found;
}

ModelView::Slot& ModelView::NeedSlot(std::string_view name) {
    if (const Slot* found = FindSlot(name)) return const_cast<Slot&>(*found);
    return slots.emplace_back(Slot{std::string(name), nullptr, false, {}});
}

const Part* ModelView::FirstPartOf(std::string_view name) const {
    if (!model) return nullptr;
    auto found = std::find_if(model->parts.begin(), model->parts.end(),
                              [&](const Part& part) { return name == part.material; });
    return found == model->parts.end() ? nullptr : &*found;
}

void ModelView::SetSharedMaterial(std::string_view name, SharedMaterial material) {
    Slot& slot = NeedSlot(name);
    slot.material = std::move(material);
    slot.isOwn = false;
    isStale = true;
}

Material& ModelView::OwnMaterial(std::string_view name) {
    Slot& slot = NeedSlot(name);
    if (slot.isOwn) return *slot.material;
    slot.material = slot.material ? std::make_shared<Material>(*slot.material)
                                  : std::make_shared<Material>(ColorOf(name));
    slot.isOwn = true;
    isStale = true;
    return *slot.material;
}

Color ModelView::ColorOf(std::string_view name) const {
    if (const Slot* slot = FindSlot(name); slot && slot->material) return slot->material->color;
    const Part* part = FirstPartOf(name);
    return part ? part->color : Color{};
}

void ModelView::AddBlendShape(Model shape) {
    shapes.push_back({std::make_shared<const Model>(std::move(shape)), 0});
    isStale = true;
}

float ModelView::BlendShape(int number) const {
    return number >= 0 && number < BlendShapeCount() ? shapes[size_t(number)].weight : 0;
}

void ModelView::SetBlendShape(int number, float weight) {
    if (number < 0) return;
    if (number >= BlendShapeCount()) shapes.resize(size_t(number) + 1), isStale = true;
    isStale |= shapes[size_t(number)].weight != weight;
    shapes[size_t(number)].weight = weight;
}

void ModelView::SetAllBlendShapes(float weight) {
    for (int number = 0; number < BlendShapeCount(); number++) SetBlendShape(number, weight);
}

void ModelView::OnCloned() {
    isStale = true;  // the parts that came along stand where the original does
    for (Slot& slot : slots)
        if (slot.isOwn) slot.material = std::make_shared<Material>(*slot.material);
}

bool ModelView::HasNewLook() const {
    return isStale || std::any_of(slots.begin(), slots.end(), [](const Slot& slot) {
               return slot.material &&
                      !(slot.drawn == slot.material->color && slot.drawnOrder == slot.material->renderOrder);
           });
}

void ModelView::RefreshLook() {
    look.parts = model->parts;
    for (const Shape& shape : shapes) {
        if (!shape.model || shape.weight == 0) continue;
        size_t count = std::min(look.parts.size(), shape.model->parts.size());
        for (size_t i = 0; i < count; i++) Bend(look.parts[i], shape.model->parts[i], shape.weight / 100);
    }
    for (Slot& slot : slots) {
        const Part* first = FirstPartOf(slot.name);
        if (!slot.material || !first) continue;
        slot.drawn = slot.material->color, slot.drawnOrder = slot.material->renderOrder;
        for (Part& part : look.parts) {
            if (slot.name != part.material) continue;
            part.color = Shaded(slot.drawn, part.color, first->color);
            part.renderOrder = slot.drawnOrder;
        }
    }
}

void ModelView::Draw(SceneRenderer& renderer) {
    if (!model || tint.a <= 0) return;
    // Most things stand far outside the picture. They needn't be asked in every frame.
    bool standsStill = !isStale && placedAt == Object().Moves();
    if (standsStill && renderer.Travelled() < unseenUntil) return;
    const Model& shown = slots.empty() && shapes.empty() ? *model : look;
    bool hasNewLook = HasNewLook();
    if (hasNewLook) {
        if (&shown == &look) RefreshLook();
        reach = shown.Extent();
        isStale = false;
    }
    if (hasNewLook || placedAt != Object().Moves()) {
        reachInWorld = Transformed(reach, Object().WorldMatrix());
        placedAt = Object().Moves();
        isBaked = false;
    }
    float outside = renderer.MetresOutside(reachInWorld);
    unseenUntil = renderer.Travelled() + outside;
    if (outside > 0) return;  // much moves where nobody looks
    if (!isBaked || !(bakedTint == tint)) {
        baked.Assign(shown, Object().WorldMatrix(), tint);
        bakedTint = tint;
        isBaked = true;
    }
    renderer.Add(baked);
    if (blobShadow > 0) renderer.AddBlobShadow(Flat(Object().Position()), blobShadow * Object().Scale().x);
}
