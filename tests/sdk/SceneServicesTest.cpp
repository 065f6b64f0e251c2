#include "Stage.h"
#include "sdk/ResponseDialog.h"
#include "sdk/Sys.h"

using Qz::ResponseDialog;

TEST_CASE("a child is found by its name, the direct one first") {
    Stage stage;
    SceneObject& top = Stage::Put("Top");
    SceneObject& left = Stage::Put("Left", &top);
    SceneObject& deep = Stage::Put("Deep", &Stage::Put("Middle", &left));
    Stage::Put("Right", &left);
    SceneObject& right = Stage::Put("Right", &top);
    deep.Hide();
    CHECK(Qz::Extend::Sys::FindChild(top, "Deep") == &deep);
    CHECK(Qz::Extend::Sys::FindChild(top, "Right") == &right);
    CHECK(Qz::Extend::Sys::FindChild(top, "Top") == nullptr);
}

TEST_CASE("a dialog goes with its answer, which is told once") {
    for (bool isSure : {true, false}) {
        Stage stage;
        ResponseDialog& dialog = Stage::Put("Dialog").Add<ResponseDialog>();
        std::string heard;
        ResponseDialog::item = dialog;
        ResponseDialog::info = "order 7";
        ResponseDialog::callBack = [&](bool answer, const std::string& info) {
            heard += (answer ? "yes " : "no ") + info;
        };
        isSure ? dialog.OnClick_Sure() : dialog.OnClick_Cancel();
        dialog.OnClick_Sure();
        Stage::Frame();
        CHECK(heard == (isSure ? "yes order 7" : "no order 7"));
        CHECK(World::Get().Find("Dialog") == nullptr);
    }
}
