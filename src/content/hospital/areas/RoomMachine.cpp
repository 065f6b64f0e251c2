#include "content/hospital/areas/RoomMachine.h"

#include <algorithm>
#include <cmath>
#include <string_view>

#include "content/furniture/Machines.h"
#include "content/hospital/HospitalBuilder.h"
#include "engine/Animator.h"
#include "engine/Clock.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "rooms/Room.h"

namespace {

constexpr float kHopsPerSecond = 3;
constexpr Bounds kReach{{-1, 0, -1}, {1, 2.2f, 1}};

// How the moving part goes in one round. Each way ends as it began, so that the part can rest there.
enum class Way : uint8_t {
    Squeeze,  // flat and tall, by this share
    Breathe,  // flat and back, by this share
    Spin,     // about its upright axis
    Turn,     // like the hands of a clock, as many times
    Flip,     // upside down and, after a rest, up again
    Rock,     // to both sides, in degrees
    Dip,      // down and up, in metres
    Roll,     // to the front, in metres
};

struct Working {
    int kind;
    Way way;
    float amount, seconds;  // of a round
    const char* effect;     // what it gives off meanwhile
};

constexpr Working kWorking[] = {
    {Room::NormalRoom, Way::Rock, 16, 1.2f, ""},
    {Room::SurgeryRoom, Way::Squeeze, 0.2f, 1, "steam"},
    {Room::PregnatRoom, Way::Squeeze, 0.2f, 0.7f, "hearts"},
    {Room::BreastRoom, Way::Squeeze, 0.22f, 0.7f, "sparkle"},
    {Room::HairRoom, Way::Squeeze, 0.16f, 0.7f, "steam"},
    {Room::BigButRoom, Way::Squeeze, 0.25f, 0.7f, "hearts"},
    {Room::AntiAgingRoom, Way::Flip, 0, 2, "sparkle"},
    {Room::GenderTransformRoom, Way::Spin, 0, 1.4f, "glitter"},
    {Room::TanningRoom, Way::Turn, 1, 2, "sparkle"},
    {Room::HairRemovalRoom, Way::Dip, 0.2f, 0.7f, "sparkle"},
    {Room::PrimaryCareRoom, Way::Dip, 0.4f, 1.2f, ""},
    {Room::PhysicalTherapyRoom, Way::Roll, 0.25f, 0.25f, ""},
    {Room::MaternityRoom, Way::Spin, 0, 2, "hearts"},
    {Room::PsychiatryRoom, Way::Squeeze, 0.2f, 0.8f, "sparkle"},
    {Room::PandemicRoom, Way::Spin, 0, 0.6f, "steam"},
    {Room::ThematicSurgeryRoom, Way::Rock, 16, 1.6f, ""},
    {Room::IntensiveCare, Way::Breathe, 0.6f, 1.2f, ""},
    {Room::MassageRoom, Way::Squeeze, 0.25f, 0.8f, "steam"},
    {Room::LipsRoom, Way::Squeeze, 0.25f, 0.7f, "hearts"},
    {Room::DentalRoom, Way::Rock, 16, 0.5f, "drops"},
    {Room::Dermatology, Way::Dip, 0.18f, 1, "sparkle"},
    {Room::Botox, Way::Dip, 0.2f, 0.7f, "drops"},
};

const Working& WorkingOf(int kind) {
    const auto* found = std::find_if(std::begin(kWorking), std::end(kWorking),
                                     [&](const Working& one) { return one.kind == kind; });
    return found == std::end(kWorking) ? kWorking[0] : *found;
}

Matrix4 Stretched(float share) {  // what gets taller gets thinner
    return glm::scale(Matrix4(1), {1 - share * 0.6f, 1 + share, 1 - share * 0.6f});
}

// Where the part is after this share of a round, as seen from its own place.
Matrix4 Moved(const Working& working, float round) {
    constexpr float kTurn = glm::two_pi<float>();
    const Vector3 front(Tilted({})[2]);  // signs look up a little
    float wave = std::sin(round * kTurn), dent = (1 - std::cos(round * kTurn)) / 2;
    switch (working.way) {
        case Way::Squeeze:
            return Stretched(working.amount * wave);
        case Way::Breathe:
            return glm::scale(Matrix4(1), {1, 1 - working.amount * dent, 1});
        case Way::Spin:
            return glm::rotate(Matrix4(1), round * kTurn, kUp);
        case Way::Turn:
            return glm::rotate(Matrix4(1), round * kTurn * working.amount, front);
        case Way::Flip: {
            float halves = glm::smoothstep(0.0f, 0.3f, round) + glm::smoothstep(0.5f, 0.8f, round);
            return glm::rotate(Matrix4(1), halves * kTurn / 2, front);
        }
        case Way::Rock:
            return glm::rotate(Matrix4(1), glm::radians(working.amount) * wave, front);
        case Way::Dip:
            return glm::translate(Matrix4(1), {0, -working.amount * dent, 0});
        case Way::Roll:
            return glm::translate(Matrix4(1), {0, 0, -working.amount * round});
    }
    return Matrix4(1);
}

bool Moves(const Part& part) { return std::string_view(part.material) == kMovingPart; }

class RoomMachine final : public ModelView {
public:
    RoomMachine(RoomBase& room, std::shared_ptr<const Model> machine)
        : ModelView(machine), room(room), working(WorkingOf(room.roomType)), machine(machine) {
        Bounds part;
        for (const Part& one : machine->parts)
            if (Moves(one)) part.Add(Transformed({-one.half, one.half}, one.place));
        if (part.IsEmpty()) return;
        bool standsOnItsFoot = working.way == Way::Squeeze || working.way == Way::Breathe;
        pivot = part.Center();
        if (standsOnItsFoot) pivot.y = part.low.y;
    }

    Ref<Particles> effect;
    Ref<Animator> animator;  // also shows off what it does

    void Draw(SceneRenderer& renderer) override {
        if (!renderer.Sees(Transformed(kReach, Object().WorldMatrix()))) return;
        Advance();
        if (round == 0) return ModelView::Draw(renderer);

        float hops = std::round(working.seconds * kHopsPerSecond);
        float hop = std::sin(round * std::max(hops, 1.0f) * glm::two_pi<float>());
        Matrix4 body = Object().WorldMatrix() * glm::rotate(Matrix4(1), 0.035f * hop, {0, 0, 1}) *
                       Stretched(0.05f * hop);
        Matrix4 part = body * glm::translate(Matrix4(1), pivot) * Moved(working, round) *
                       glm::translate(Matrix4(1), -pivot);
        for (const Part& one : machine->parts) renderer.Add(one, Moves(one) ? part : body, tint);
    }

private:
    // It finishes its round before it rests.
    void Advance() {
        constexpr double kLongAgo = 0.5;  // seconds; nobody looked
        double now = Clock::Get().GameSeconds(), passed = now - std::exchange(drawnAt, now);
        bool isNeeded = room->IsTreating() || (animator && animator->Flag("show"));
        if (effect && isNeeded && !effect->IsPlaying()) effect->Play();
        if (effect && !isNeeded) effect->Stop();
        if (!isNeeded && (round == 0 || passed > kLongAgo)) return void(round = 0);
        round += float(passed) / working.seconds;
        if (round >= 1) round = isNeeded ? std::fmod(round, 1.0f) : 0;
    }

    Ref<RoomBase> room;
    const Working& working;
    std::shared_ptr<const Model> machine;
    Vector3 pivot{0};  // of the moving part
    float round = 0;   // its share that is over; 0 at rest
    double drawnAt = 0;
};

}  // namespace

SceneObject& AddRoomMachine(SceneObject& parent, RoomBase& room, const RoomPiece& piece) {
    SceneObject& object = SceneObject::Make(piece.name, &parent, piece.position);
    object.SetLocalEuler({0, piece.yaw, 0});
    Bounds extent = piece.model.Extent();
    HospitalBuilder::AddBody(object, extent, piece.model.IsRound());
    auto& view = object.Add<RoomMachine>(room, std::make_shared<const Model>(piece.model));
    const char* effect = WorkingOf(room.roomType).effect;
    if (*effect)
        view.effect = SceneObject::Make("Effect", &object, {0, extent.high.y, 0}).Add<Particles>(effect);
    view.animator = object.Add<Animator>();
    return object;
}
