// Shows a photo of a model, with round corners.
#pragma once
#include "engine/interface/PhotoStudio.h"
#include "engine/interface/Widget.h"

class ModelPicture final : public Widget {
public:
    std::string name;              // one photo for all pictures of the same name
    std::function<Model()> model;  // asked once, when the photo is taken
    PhotoPose pose;
    float radius = 18;

    void Set(std::string newName, std::function<Model()> newModel) {
        name = std::move(newName), model = std::move(newModel);
    }
    void Draw(Painter& painter, Vector2 size) override {
        if (model) painter.Photo({0, 0}, size, radius, PhotoStudio::Show(name, model, pose));
    }
};
