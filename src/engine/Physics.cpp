/*
 * Keeps a table of the shown colliders and tells pairs of them when they begin, go on or cease to
 * overlap. A collider that is shown only gets a place and a serial number; its form is read when
 * it is settled as a wall, pad, body or idle zone. A step first catches up with what was moved or
 * reshaped, then gathers the meetings of the bodies, and tells them last, because listeners may
 * change the table. Walls take no part in meetings: they push movers out, carry them and block the
 * floor for walkers. Taps go through the same table and the same search for a listener.
 */
#include "engine/Physics.h"

#include <algorithm>
#include <array>
#include <bit>

#include "engine/Navigation.h"

// ---- Layers

namespace {
// One bit per layer: Layers(3, 9) gives 8 | 512 = 520.
constexpr uint32_t Layers(auto... layers) { return ((1u << layers) | ...); }

constexpr uint32_t kWalkers = Layers(Layer::DoorOpener, Layer::Disinfection, Layer::SwingDoor);
constexpr uint32_t kPlayers = Layers(Layer::Player, Layer::Pickup, Layer::Work);

struct LayerMeetings {
    int layer;
    uint32_t others;
};
constexpr LayerMeetings kMeetings[] = {
    {Layer::Default, Layers(Layer::Default) | kPlayers | kWalkers},
    {Layer::Player, Layers(Layer::Reset, Layer::CabinIndicator, Layer::FloorStage) | kWalkers},
    {Layer::Destination, Layers(Layer::Default) | kWalkers},
    {Layer::Money, Layers(Layer::Pickup)},
};

// It is enough to name a pair from one side, for both rows are filled: Money with Pickup sets bit
// 9 in row 7 and bit 7 in row 9. A layer whose row stays 0, such as MoneyInFlight, meets nobody.
constexpr auto kMeetsOf = [] {
    std::array<uint32_t, Layer::Count> table{};
    for (const auto& [layer, others] : kMeetings)
        for (int other = 0; other < Layer::Count; other++)
            if (others >> other & 1) table[size_t(layer)] |= 1u << other, table[size_t(other)] |= 1u << layer;
    return table;
}();

constexpr size_t kUsualTouches = 24;  // of one body at a time

// Asked for every zone in every step, so it has no branches.
bool IsSameForm(const ZoneForm& one, const ZoneForm& other) {
    using Words = std::array<uint32_t, sizeof(ZoneForm) / 4>;
    // Comparing raw words needs a form without padding: the four one-byte fields fill the first
    // word and the floats follow. A new field that leaves a gap would break this.
    auto a = std::bit_cast<Words>(one), b = std::bit_cast<Words>(other);
    uint32_t difference = 0;
    for (size_t i = 0; i < a.size(); i++) difference |= a[i] ^ b[i];
    return difference == 0;
}
}  // namespace

// ---- Colliders

Collider& Collider::AddBox(SceneObject& object, Vector3 size, Vector3 center) {
    auto& collider = object.Add<Collider>();
    collider.size = size, collider.center = center;
    return collider;
}
Collider& Collider::AddSphere(SceneObject& object, float radius, Vector3 center) {
    auto& collider = object.Add<Collider>();
    collider.form = Form::Sphere, collider.radius = radius, collider.center = center;
    return collider;
}
Collider& Collider::AddCapsule(SceneObject& object, float radius, float height) {
    auto& collider = object.Add<Collider>();
    collider.form = Form::Capsule, collider.radius = radius, collider.height = height;
    collider.center = {0, height / 2, 0};
    return collider;
}
void Collider::OnShown() { Physics::Get().Join(*this); }
void Collider::OnHidden() { Physics::Get().Leave(*this); }

UprightShape Collider::Shape() const {
    // A mirrored object has a negative scale; without the absolute value its sizes would turn
    // negative.
    Vector3 scale = glm::abs(Object().Scale()), middle = Object().ToWorld(center);
    if (form == Form::Box) return UprightShape::Box(middle, Object().Rotation(), scale * size * 0.5f);
    if (form == Form::Sphere)
        return UprightShape::Round(middle, radius * std::max({scale.x, scale.y, scale.z}));
    // The rounding takes its share of the height: radius 0.5 and height 2 at scale 1 leave 2 / 2 -
    // 0.5 = 0.5 above and below the middle. A capsule lower than it is wide gets 0 there instead
    // of a negative value.
    float round = radius * std::max(scale.x, scale.z);
    return UprightShape::Round(middle, round, std::max(0.0f, height * scale.y / 2 - round));
}

// ---- What is shown

Physics& Physics::Get() {
    static Physics physics;
    return physics;
}

void Physics::Join(Collider& collider) {
    if (unused.empty()) {
        unused.push_back(int(zones.size()));
        zones.emplace_back().touching.reserve(kUsualTouches);
    }
    // The place freed last is used first. Its old number may still stand in the touches of a body,
    // so a place counts as the same one only together with its serial.
    int place = collider.place = unused.back();
    unused.pop_back();
    Zone& zone = zones[size_t(place)];
    zone.collider = &collider;
    // Counts from 1, which leaves 0 to mark a free place.
    zone.serial = ++lastSerial;
    zone.role = Role::Unknown;
    zone.touching.clear();
    joining.push_back(place);  // its form is read later: whoever adds one still sets it up
}

void Physics::Leave(Collider& collider) {
    if (collider.place < 0) return;
    // With the place at -1 a second call does nothing.
    int place = std::exchange(collider.place, -1);
    Unsettle(place);
    zones[size_t(place)].collider = nullptr;
    zones[size_t(place)].serial = 0;
    unused.push_back(place);
}

void Physics::LayerChanged(SceneObject& object) {
    for (Component* component : object.components) {
        auto* collider = component->As<Collider>();
        if (!collider || collider->place < 0) continue;
        // The new serial makes the old pairs invalid, so nobody hears a leave; what still overlaps
        // on the new layer enters afresh. The layer itself is read when the collider is settled.
        Leave(*collider);
        Join(*collider);
    }
}

// Told once; the next step settles it anew.
void Physics::ZoneMoved(SceneObject& object) {
    object.isZone = false;
    moved.push_back(object);
}

void Physics::Settle(int place) {
    Zone& zone = zones[size_t(place)];
    Collider& collider = *zone.collider;
    // Copies just the form out of the collider. Unsettle later takes away what these copies
    // describe, so they must stay as they were entered, even if the collider has changed since.
    zone.form = collider;
    zone.layer = collider.Layer();
    zone.moves = collider.Object().Moves();
    zone.shape = collider.Shape();
    zone.hasMoved = true;
    // Solid comes first: a wall stays a wall on whatever layer, and even if it is marked as a
    // body.
    if (collider.isSolid)
        zone.role = Role::Wall;
    else if (!kMeetsOf[size_t(zone.layer)])
        zone.role = Role::Idle;
    else
        zone.role = collider.isBody ? Role::Body : Role::Pad;

    // Bodies need no such mark, since FollowBody looks at them in every step.
    if (zone.role == Role::Pad || zone.role == Role::Wall) collider.Object().isZone = true;
    if (zone.role == Role::Body) bodies.push_back(place);
    if (zone.role == Role::Pad) pads.Enter(place, zone.shape.bounds), changes++;
    if (zone.role == Role::Wall) {
        walls.Enter(place, zone.shape.bounds);
        if (!zone.form.letsWalkersPass) Navigation::Get().Block(zone.shape);
    }
}

void Physics::Unsettle(int place) {
    Zone& zone = zones[size_t(place)];
    // Taking the role away first makes a second call harmless, and lets AdmitNew or Settle give a
    // new one.
    Role role = std::exchange(zone.role, Role::Unknown);
    if (role == Role::Body) std::erase(bodies, place);
    if (role == Role::Pad) pads.Leave(place, zone.shape.bounds), changes++;
    if (role == Role::Wall) {
        walls.Leave(place, zone.shape.bounds);
        if (!zone.form.letsWalkersPass) Navigation::Get().Unblock(zone.shape);
    }
}

void Physics::Resettle(int place) {
    // The floor that a moving wall still covers must not be free for a moment, or all ways are searched anew.
    const Collider& collider = *zones[size_t(place)].collider;
    bool isWall = zones[size_t(place)].role == Role::Wall && collider.isSolid && !collider.letsWalkersPass;
    UprightShape covered = collider.Shape();
    if (isWall) Navigation::Get().Block(covered);
    Unsettle(place);
    Settle(place);
    // Settle has blocked the new form a second time; this takes back the extra one, so that one
    // block remains.
    if (isWall) Navigation::Get().Unblock(covered);
}

void Physics::AdmitNew() {
    // A place may have been left again before its turn, or left and given anew, and then it is
    // listed twice. The first case has no collider, the second already has a role when it comes up
    // again.
    for (int place : joining)
        if (zones[size_t(place)].collider && zones[size_t(place)].role == Role::Unknown) Settle(place);
    joining.clear();
}

void Physics::FollowChanges() {
    AdmitNew();
    for (Ref<SceneObject> object : moved) {
        if (!object) continue;
        for (Component* component : object->components) {
            auto* collider = component->As<Collider>();
            // Comparing the move count skips what AdmitNew has just settled, and does the work
            // once for an object that was reported twice.
            if (collider && collider->place >= 0 && zones[size_t(collider->place)].moves != object->Moves())
                Resettle(collider->place);
        }
    }
    moved.clear();
    // Backwards, because Resettle takes a body out and may append it at the end: the ones still to
    // come keep their index.
    for (size_t i = bodies.size(); i-- > 0;) FollowBody(bodies[i]);  // one that turned solid leaves the list
    FollowForms();
}

// There are a thousand, and hardly any ever changes: each has its turn in every fourth step.
void Physics::FollowForms() {
    constexpr size_t kTurns = 4;
    turn = (turn + 1) % kTurns;
    // With turn 1 these are the places 1, 5, 9 and so on. A free place has the role Unknown, so
    // its missing collider is not touched.
    for (size_t place = turn; place < zones.size(); place += kTurns) {
        const Zone& zone = zones[place];
        if (zone.role != Role::Unknown && !IsSameForm(zone.form, *zone.collider)) Resettle(int(place));
    }
}

void Physics::FollowBody(int place) {
    Zone& body = zones[size_t(place)];
    uint32_t moves = body.collider->Object().Moves();
    bool isSameForm = IsSameForm(body.form, *body.collider);
    body.hasMoved = moves != body.moves || !isSameForm;
    if (!body.hasMoved) return;
    if (body.collider->isSolid || !body.collider->isBody) return Resettle(place);
    // A body stands in no floor index, so fresh copies are enough. One that became a wall or pad
    // has to change lists and went through Resettle above.
    body.moves = moves;
    body.form = *body.collider;
    body.shape = body.collider->Shape();
}

// Meant for when the old colliders are gone: one that is still shown would keep a place number
// that the emptied table doesn't have.
void Physics::Forget() { *this = Physics(); }

// ---- Who meets whom

void Physics::Step() {
    FollowChanges();
    leaves.clear(), enters.clear(), stays.clear();
    for (int body : bodies) Meet(body);
    // Before the telling, so that a pad which a listener shows or hides counts as a change in the
    // next step. Set afterwards, it would be missed by bodies at rest.
    changesSeen = changes;
    Tell(leaves, &Component::OnZoneLeave);
    Tell(enters, &Component::OnZoneEnter);
    Tell(stays, &Component::OnZoneStay);
}

void Physics::Meet(int place) {
    Zone& body = zones[size_t(place)];
    bool isPlayers = kPlayers >> body.layer & 1;
    Touch self{place, body.serial};
    // A body at rest among unchanged pads touches what it touched before. The player's bodies are
    // left out, because they also meet other bodies, whose movement is not counted in `changes`.
    if (!body.hasMoved && !isPlayers && changes == changesSeen) {
        for (Touch touch : body.touching) stays.push_back({touch, self});
        return;
    }
    // A new number makes the marks of earlier searches void without clearing them. The mark keeps
    // a pad that the index reports twice from being found twice.
    search++;
    found.clear();
    uint32_t meets = kMeetsOf[size_t(body.layer)];
    pads.ForEachNear(body.shape.bounds, [&](int other) {
        Zone& pad = zones[size_t(other)];
        if (!(meets >> pad.layer & 1) || pad.seen == search) return;
        pad.seen = search;
        if (pad.shape.Touches(body.shape)) found.push_back(other);
    });
    // Bodies are in no index, so they are gone through one by one. No two of the player's layers
    // meet, so a pair of bodies is found from one side only, and no body finds itself.
    if (isPlayers)
        for (int other : bodies) {
            const Zone& walker = zones[size_t(other)];
            if ((meets >> walker.layer & 1) && walker.shape.Touches(body.shape)) found.push_back(other);
        }
    std::sort(found.begin(), found.end(), [this](int one, int other) {  // the oldest hears first
        return zones[size_t(one)].serial < zones[size_t(other)].serial;
    });
    Compare(body, self);
}

// Compares what was found with what the body touched before.
void Physics::Compare(Zone& body, Touch self) {
    // Marks the old touches that still exist. If the body touched A and B and now finds B and C,
    // then A and B are marked here, B stays, C enters, and A, the one still marked at the end,
    // leaves. A zone shown anew has another serial and enters again.
    for (Touch touch : body.touching)
        if (IsSame(touch)) zones[size_t(touch.place)].touched = search;
    for (int other : found) {
        Zone& zone = zones[size_t(other)];
        (zone.touched == search ? stays : enters).push_back({{other, zone.serial}, self});
        // Without this, what stays would also be reported as leaving below.
        zone.touched = 0;
    }
    for (Touch touch : body.touching)
        if (IsSame(touch) && zones[size_t(touch.place)].touched == search) leaves.push_back({touch, self});
    body.touching.clear();
    for (int other : found) body.touching.push_back({other, zones[size_t(other)].serial});
}

// A listener may hide, move or remove anybody; a pair of which one is gone is not told any more.
void Physics::Tell(const std::vector<Meeting>& meetings, void (Component::*call)(Collider&)) {
    for (size_t i = 0; i < meetings.size(); i++) {
        auto [zone, body] = meetings[i];
        if (!IsSame(zone) || !IsSame(body)) continue;
        // Refers to the colliders and not to their zones: a listener that shows something can make
        // the table grow, which moves the zones in memory.
        Collider &one = *zones[size_t(zone.place)].collider, &other = *zones[size_t(body.place)].collider;
        TellOne(one, call, other);
        if (IsSame(zone) && IsSame(body)) TellOne(other, call, one);
    }
}

void Physics::TellOne(Collider& collider, void (Component::*call)(Collider&), Collider& other) {
    SceneObject* listener = FindListener(collider.Object(), Component::kZones);
    if (!listener) return;
    // Goes by index and asks for the size each time, since a handler may add components to the
    // listener.
    for (size_t i = 0; i < listener->components.size(); i++) {
        Component& component = *listener->components[i];
        if ((component.listens & Component::kZones) && component.isActive && component.isStarted)
            (component.*call)(other);
    }
}

// The object itself or its nearest ancestor with a component that overrides such calls.
SceneObject* Physics::FindListener(SceneObject& object, uint16_t call) {
    for (SceneObject* at = &object; at; at = at->parent) {
        // The object's own bits rule out most of the work; a component must have the bit too,
        // otherwise the search goes on to the parent.
        if (!(at->listens & call)) continue;
        for (Component* component : at->components)
            if (component->listens & call) return at;
    }
    return nullptr;
}

// ---- Picking

Collider* Physics::FindTappable(Vector3 origin, Vector3 direction) const {
    Collider* nearest = nullptr;
    float nearestDistance = 1e9f;
    // Gives distances in metres whatever length the caller passes; a direction of length zero has
    // no meaning here.
    direction = glm::normalize(direction);
    for (const Zone& zone : zones) {
        // What hears no taps doesn't stop the ray, so a thing behind it can be hit. The shape is
        // worked out now, so a move since the last step counts.
        if (!zone.collider || !FindListener(zone.collider->Object(), Component::kTaps)) continue;
        auto distance = zone.collider->Shape().HitBy(origin, direction);
        if (distance && *distance < nearestDistance) nearest = zone.collider, nearestDistance = *distance;
    }
    return nearest;
}

bool Physics::Tap(Vector3 origin, Vector3 direction) {
    Collider* tapped = FindTappable(origin, direction);
    if (!tapped) return false;
    // There is one, because FindTappable passes over colliders without a listener.
    SceneObject& listener = *FindListener(tapped->Object(), Component::kTaps);
    for (size_t i = 0; i < listener.components.size(); i++) {
        Component& component = *listener.components[i];
        if ((component.listens & Component::kTaps) && component.isActive) component.OnTap();
    }
    return true;
}

// ---- Walls

Vector3 Physics::PushOutOfWalls(Vector3 position, float radius, float feet, float head) {
    constexpr int kRounds = 4;  // a corner pushes from two sides
    for (int round = 0; round < kRounds; round++)
        if (!PushOnce(position, radius, feet, head)) break;
    return position;
}

bool Physics::IsInWall(Vector3 position, float radius, float feet, float head) {
    return PushOnce(position, radius, feet, head);
}

bool Physics::PushOnce(Vector3& position, float radius, float feet, float head) {
    AdmitNew();
    bool isPushed = false;
    Vector3 reach(radius, 0, radius);
    Bounds around{position - reach, position + reach};
    walls.ForEachNear(around, [&](int place) {
        const UprightShape& wall = zones[size_t(place)].shape;
        if (wall.bounds.low.y >= head || wall.bounds.high.y <= feet) return;
        Vector2 push = wall.PushOut(OnFloor(position), radius);
        if (push == Vector2(0)) return;
        position.x += push.x, position.z += push.y;
        isPushed = true;
    });
    return isPushed;
}

float Physics::FloorBelow(Vector3 position, float highest) {
    AdmitNew();
    float floor = 0;
    walls.ForEachNear({position, position}, [&](int place) {
        const UprightShape& wall = zones[size_t(place)].shape;
        float top = wall.bounds.high.y;
        if (top > floor && top <= highest && wall.WayFrom(OnFloor(position)) == Vector2(0)) floor = top;
    });
    return floor;
}

std::vector<Physics::ShownZone> Physics::ShownZones() const {
    std::vector<ShownZone> shown;
    for (const Zone& zone : zones)
        if (zone.collider) shown.push_back({zone.collider, zone.collider->Shape()});
    return shown;
}
