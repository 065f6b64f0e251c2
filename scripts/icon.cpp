// Draws the picture on the app's icon, out of what players meet in the three hospitals:
//     cmake --build build --target icon && build/icon web/android/res/mipmap-xxxhdpi/picture.png
#include <cstdio>

#include "content/furniture/Emblems.h"
#include "engine/Window.h"
#include "engine/drawing/SceneRenderer.h"
#include "people/FigureDrawing.h"
#include "people/Looks.h"
#include "people/Pet.h"

namespace {
constexpr int kSide = 432;  // pixels on the finest phones; the others shrink it

// Phones cut a shape of their own out of it: all that matters lies in the middle, 264 pixels wide.
Model Picture() {
    Model picture;
    picture.Add(HeartEmblem({kCoral, kWhite}),
                glm::scale(Placed({0.05f, 0.98f, 0.9f}), Vector3(2.0f, 2.0f, 0.5f)));
    picture.Add(PosedFigure(Looks::At(Looks::kCharacters, 1), Pose::Wave, 0.6f), {-0.17f, 0, 0}, -8);

    PetMotion motion;
    motion.pose = PetPose::Sit, motion.mood = PetMood::Happy;
    motion.Settle();
    DrawPet(Looks::kPets[0], motion, Placed({0.24f, 0.16f, -0.35f}, {0, 192, 0}), picture);
    return picture;
}
}  // namespace

int main(int count, char** words) {
    if (count != 2) return std::fprintf(stderr, "icon FILE\n"), 2;
    std::string problem;
    auto window = Window::Open({.width = kSide, .height = kSide, .offScreen = true}, problem);
    if (!window) return std::fprintf(stderr, "%s\n", problem.c_str()), 1;

    SceneRenderer renderer(DrawingQuality::Finest());
    renderer.backdrop = Color::Hex(0x6CC4F7), renderer.isHazy = false;
    CameraView view;
    view.rotation = FromEuler({6, 0, 0});
    view.position = Vector3(0.03f, 0.95f, 0) - view.Forward() * 4.9f;
    renderer.Begin(view, kSide, kSide);
    renderer.Add(Picture(), Matrix4(1));
    renderer.Finish();
    return window->SavePicture(words[1]) ? 0 : 1;
}
