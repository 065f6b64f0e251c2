// Shows a model at its object's place.
//
// Parts with a material name can be coloured anew. A model may have further shapes of itself, made of the
// same parts in the same order: their weights, 0 to 100, bend it towards them. That opens curtains and sinks
// beds.
#pragma once
#include "engine/drawing/Drawable.h"
#include "engine/drawing/Material.h"

class ModelView : public Drawable {
public:
    ModelView() = default;
    explicit ModelView(Model model) { SetModel(std::move(model)); }
    explicit ModelView(std::shared_ptr<const Model> model) { SetModel(std::move(model)); }

    Bounds Extent() const;                              // in the world
    const Model* Shown() const { return model.get(); }  // in its first colours

    void SetModel(Model newModel) { SetModel(std::make_shared<const Model>(std::move(newModel))); }
    void SetModel(std::shared_ptr<const Model> newModel);  // one model serves many views

    // ---- Materials, by the names of the model
    bool HasMaterial(std::string_view name) const { return FirstPartOf(name) != nullptr; }
    // The material that the view was given; none while the parts show their first colours.
    void SetSharedMaterial(std::string_view name, SharedMaterial material);
    // This view's own copy, made at the first call.
    Material& OwnMaterial(std::string_view name);
    Color ColorOf(std::string_view name) const;
    void SetColor(std::string_view name, Color color) { OwnMaterial(name).color = color; }

    // ---- Further shapes
    void AddBlendShape(Model shape);
    int BlendShapeCount() const { return int(shapes.size()); }
    float BlendShape(int number) const;
    void SetBlendShape(int number, float weight);
    void SetAllBlendShapes(float weight);

    Color tint;            // over everything; less opacity makes a ghost of it
    float blobShadow = 0;  // radius of the soft shadow that keeps it on the floor

    void Draw(SceneRenderer& renderer) override;
    void OnCloned() override;

private:
    struct Slot {
        std::string name;
        SharedMaterial material;
        bool isOwn = false;
        Color drawn;
        int drawnOrder = Material::kSolid;
    };
    struct Shape {
        std::shared_ptr<const Model> model;
        float weight = 0;
    };

    const Slot* FindSlot(std::string_view name) const;
    Slot& NeedSlot(std::string_view name);
    const Part* FirstPartOf(std::string_view name) const;
    bool HasNewLook() const;
    void RefreshLook();

    std::shared_ptr<const Model> model;
    std::vector<Slot> slots;
    std::vector<Shape> shapes;
    Model look;                  // the model as weights and materials make it; unused while there are none
    Bounds reach, reachInWorld;  // of what is drawn
    uint32_t placedAt = 0;
    double unseenUntil = 0;  // the camera has travelled so far
    BakedModel baked;
    Color bakedTint;
    bool isStale = true, isBaked = false;
};
