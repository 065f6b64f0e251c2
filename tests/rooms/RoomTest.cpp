#include "RoomFixture.h"
#include "engine/drawing/ModelView.h"
#include "mechanics/rooms/ObjectMaterialChanger.h"
#include "services/GameTables.h"

namespace {
enum class Help { Player, WithBreaks, InOneFrame, Doctor };

// Somebody stands wherever there is work, until the patient has gone home.
bool TreatUntilGone(RoomFixture& stage, Room& room, Patient& patient, Help help) {
    struct Doctor : Component {};
    Doctor& doctor = RoomFixture::Put("Doctor").Add<Doctor>();
    RunningRoutine job;
    for (int step = 0; step < 1200; step++) {  // two minutes
        SurgeryPoint* point = RoomFixture::OpenPoint(room);
        bool rests = help == Help::WithBreaks && step % 6 >= 3;
        if (help == Help::Doctor) {
            if (point && !job.IsRunning()) job = doctor.Run(point->StartHelperSurgeon());
        } else {
            stage.player->SetPosition(point && !rests ? point->Object().Position() : RoomFixture::kAway);
        }
        RoomFixture::Wait(0.1);
        if (!patient.Object().IsShown()) return !job.IsRunning();
    }
    return false;
}
}  // namespace

TEST_CASE("every kind of patient is treated and goes home, whoever works and however") {
    struct {
        std::string story;
        const char* seconds;
        Help help;
    } cases[] = {
        {"the player stays to the end", "1", Help::Player},
        {"the player walks off and comes back", "1", Help::WithBreaks},
        {"the work takes a single frame", "0.0001", Help::InOneFrame},
        {"a doctor does it", "1", Help::Doctor},
    };
    for (auto& c : cases)
        for (int kind = 0; kind < Room::kKindCount; kind++) {
            RoomFixture stage;
            CAPTURE(c.story);
            CAPTURE(std::string(RoomKind::Of(kind).name));
            SetWorkSeconds(c.seconds);
            Room& room = stage.AddRoom(kind);
            for (int patients = 0; patients < 2; patients++) {
                REQUIRE(room.available);
                Patient& patient = stage.SendPatient(room);
                CHECK_FALSE(room.available);
                CHECK(TreatUntilGone(stage, room, patient, c.help));
                CHECK(room.currentPatient.empty());
                CHECK_FALSE(room.clean);
                stage.Clean(room);
            }
        }
}

TEST_CASE_FIXTURE(RoomFixture, "a room with three places fills them from the last to the first, each once") {
    Room& room = AddRoom(Room::PrimaryCareRoom, 3);
    std::vector<Patient*> patients;
    for (int i = 0; i < 3; i++) {
        CHECK(room.available);
        patients.push_back(&SendPatient(room));
    }
    CHECK_FALSE(room.available);
    Wait(8);
    for (int i = 0; i < 3; i++)
        CHECK(glm::distance(patients[size_t(i)]->Object().Position(),
                            room.currentRoom.sleepPoints[size_t(2 - i)]->Position()) < 0.1f);
}

TEST_CASE_FIXTURE(RoomFixture, "somebody rich takes the room in the middle of a treatment") {
    SetWorkSeconds("2");
    Room& room = AddRoom(Room::PrimaryCareRoom);
    Patient& first = SendPatient(room);
    while (!OpenPoint(room)) Wait(0.1);
    SurgeryPoint& point = *OpenPoint(room);
    player->SetPosition(point.Object().Position());
    Wait(1);
    CHECK(point.work.IsWorking(Worker::Player));

    room.RemovePatientAndCleanVIP();
    CHECK_FALSE(first.Object().IsShown());
    CHECK_FALSE(point.work.IsWorking());
    CHECK_FALSE(point.playerIn);
    Wait(3);
    CHECK_FALSE(point.surgeryCompleted);  // what was begun doesn't finish the next patient

    Patient& next = SendPatient(room);
    CHECK(TreatUntilGone(*this, room, next, Help::Player));
    Clean(room);
    CHECK(room.available);
}

TEST_CASE_FIXTURE(RoomFixture,
                  "VIPs and builders may come at any moment: nothing hangs, no place is taken twice") {
    SetWorkSeconds("1");
    Room& room = AddRoom(Room::PrimaryCareRoom, 2);
    int stock = Pool::Instance()->CountOf("Patient"), upgrades = 0, quietSince = 0;
    std::vector<Ref<Patient>> sent;
    room.OnRoomUpgradeFinished.Add(room, [&] { upgrades++; });

    constexpr int kStepsInTwentyMinutes = 6000;
    for (int step = 0; step < kStepsInTwentyMinutes; step++) {
        for (int places = 2; room.available; places--) {
            REQUIRE(places > 0);
            sent.push_back(SendPatient(room));
        }
        bool isVipComing = Random::Range(0, 150) == 0, areBuildersComing = Random::Range(0, 300) == 0;
        if (room.upgradeDone && isVipComing) {
            room.RemovePatientAndCleanVIP();
            sent.push_back(SendPatient(room));
        } else if (room.upgradeDone && areBuildersComing) {
            room.UpgradeRoom(Random::Range(1, 3), "Upgrade");
        }
        SurgeryPoint* point = OpenPoint(room);
        player->SetPosition(point && step % 20 < 15 ? point->Object().Position() : kAway);
        if (!room.clean && room.upgradeDone && step % 10 == 0) Clean(room);
        Wait(0.2);

        size_t before = sent.size();
        std::erase_if(sent, [](auto& patient) { return !patient->Object().IsShown(); });
        if (sent.size() < before) quietSince = step;
        REQUIRE(step - quietSince < 300);  // somebody goes home at least once a minute
        for (size_t i = 1; i < room.currentPatient.size(); i++) {
            const SceneObject &one = room.currentPatient[i - 1]->Object(),
                              &other = room.currentPatient[i]->Object();
            bool areInBed = one.Position().z > 0.85f && other.Position().z > 0.85f;
            CHECK_FALSE((areInBed && glm::distance(one.Position(), other.Position()) < 0.5f));
        }
    }
    CHECK(upgrades > 5);
    room.RemovePatientAndClean();
    Wait(20);
    CHECK(Pool::Instance()->CountOf("Patient") >= stock);
    CHECK(World::Get().FindAll<Patient>().empty());
}

TEST_CASE_FIXTURE(RoomFixture,
                  "who comes with a wish to a room that is taken meanwhile doesn't share the bed") {
    Room& room = AddRoom(Room::PrimaryCareRoom);
    Patient& first = SendPatient(room);
    Patient& late = *Pool::Instance()->Get<Patient>("Patient");
    late.exitPoint = first.exitPoint;
    late.sideMission = true;
    room.SendPatientThisRoom(late, nullptr);
    CHECK(room.sideMissionEnd);
    CHECK(room.currentPatient.size() == 1);
}

TEST_CASE_FIXTURE(RoomFixture, "a patient who vanishes gives the place back") {
    Room& room = AddRoom(Room::MaternityRoom);
    SendPatient(room);
    Wait(1);
    room.currentPatient[0]->RemovePatient();
    Wait(0.1);
    CHECK(room.available);
    CHECK(room.roomPatientCounter == 0);
    CHECK(room.currentPatient.empty());
}

TEST_CASE_FIXTURE(RoomFixture, "a doctor does the rest of what the player began") {
    SetWorkSeconds("2");
    Room& room = AddRoom(Room::PrimaryCareRoom);
    SendPatient(room);
    while (!OpenPoint(room)) Wait(0.1);
    SurgeryPoint& point = *OpenPoint(room);
    point.tutorialArrow.emplace(point.Object().Position(), kOverRing);
    player->SetPosition(point.Object().Position());
    while (point.work.progress < 0.5f) Wait(1.0 / 60);
    player->SetPosition(kAway);
    Wait(1);
    float left = point.work.progress;
    CHECK(left < 0.6f);
    CHECK_FALSE(point.tutorialArrow);  // the player has found the place

    struct Doctor : Component {};
    Doctor& doctor = Put("Doctor").Add<Doctor>();
    doctor.Run(point.StartHelperSurgeon());
    player->SetPosition(point.Object().Position());
    Wait(0.1);
    CHECK_FALSE(point.playerIn);  // one at a time
    Wait(2 * (1 - left) - 0.3);
    CHECK_FALSE(point.surgeryCompleted);
    Wait(0.4);
    CHECK(point.surgeryCompleted);
}

TEST_CASE_FIXTURE(RoomFixture, "a room comes back as the player left it") {
    struct {
        std::string story;
        int level, option, type, set;
        Room::RoomType kind, comesAs;
    } cases[] = {
        {"a new room", 0, 0, 0, 0, Room::NormalRoom, Room::NormalRoom},
        {"made a surgery room", 1, 1, 1, 1, Room::NormalRoom, Room::SurgeryRoom},
        {"its second choice at level 1", 1, 1, 0, 2, Room::PrimaryCareRoom, Room::PrimaryCareRoom},
        {"its third choice at level 2", 2, 2, 0, 6, Room::PrimaryCareRoom, Room::PrimaryCareRoom},
        {"nonsense in the profile", 99, -5, 77, 4, Room::PrimaryCareRoom, Room::PrimaryCareRoom},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        World::Get().Restart();
        Store().DeleteAll();
        Hospital().SetIndex(0);
        Store().SetInt("0RoomLevel12", c.level);
        Store().SetInt("0RoomLevel+MS12", c.option);
        Store().SetInt("0RoomType12", c.type);
        SceneObject& object = Put("Room 12");
        object.Hide();
        Room& room = object.Add<Room>();
        room.roomType = c.kind;
        std::vector<std::vector<SceneObject*>> sets;
        for (auto& levels : room.roomLevels) {
            sets.emplace_back();
            for (int i = 0; i < 7; i++) {
                levels.emplace_back().roomLevel = Put("Set", &object);
                levels.back().roomLevel->Hide();
                sets.back().push_back(levels.back().roomLevel.Get());
            }
        }
        object.Show();
        CHECK(room.roomIndex == 12);
        CHECK(room.roomType == c.comesAs);
        CHECK(room.currentRoom.roomLevel == sets[c.comesAs][size_t(c.set)]);
        CHECK(room.currentRoom.roomLevel->IsShown());
    }
}

TEST_CASE_FIXTURE(RoomFixture, "only the choice that is taken stays") {
    struct {
        std::string story;
        int kind, level;
        std::vector<int> looksAt;
        int takes, set;
        Room::RoomType becomes;
    } cases[] = {
        {"a normal room stays one", 0, 1, {2, 1}, 0, 1, Room::NormalRoom},
        {"a normal room is made a surgery room", 0, 2, {2}, 1, 2, Room::SurgeryRoom},
        {"a surgery room can't go back at the last level", 1, 2, {0}, 0, 2, Room::SurgeryRoom},
        {"the premium look of primary care", 10, 1, {0, 1}, 2, 3, Room::PrimaryCareRoom},
        {"the first look of level 2", 10, 2, {2}, 0, 4, Room::PrimaryCareRoom},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        RoomFixture stage;
        Room& room = stage.AddRoom(c.kind);
        for (int kind : {Room::NormalRoom, Room::SurgeryRoom, Room::PregnatRoom})
            if (room.roomLevels[size_t(kind)].empty())
                for (int level = 0; level < 3; level++)
                    room.roomLevels[size_t(kind)].emplace_back().roomLevel = Put("Set", &room.Object());
        Patient& patient = stage.SendPatient(room);
        Wait(1);

        room.UpgradeRoom(c.level, "Pad");
        CHECK_FALSE(patient.Object().IsShown());
        for (int look : c.looksAt) room.DisplayRoomVisual(look, false, true);
        CHECK_FALSE(room.available);
        std::string key = "0RoomLevel" + std::to_string(c.kind);
        CHECK(Store().GetInt(key) == 0);  // a game that ends now comes back with the old level

        room.MaterialSelection(c.takes, true);
        CHECK(room.available);
        CHECK(room.roomType == c.becomes);
        CHECK(room.currentRoom.roomLevel == room.GetRoomLevels()[size_t(c.set)].roomLevel);
        CHECK(Store().GetInt(key) == c.level);
    }
}

TEST_CASE_FIXTURE(RoomFixture, "the door wears the colour of each look that the player tries") {
    const Color colors[] = {Color::Hex(0xE05050), Color::Hex(0x50E050), Color::Hex(0x5050E0)};
    Room& room = AddRoom(Room::PrimaryCareRoom);
    SceneObject& door = Put("Door", &room.Object());
    Model panel;
    panel.material = "paint";
    auto& leaf = door.Add<ModelView>(panel.Box({}, Vector3(1), Color()));
    auto& painter = door.Add<ObjectMaterialChanger>();
    painter.meshRenderer = leaf;
    for (Color color : colors)
        painter.materialLists.push_back({{"paint", std::make_shared<Material>(color)}});

    room.UpgradeRoom(1, "Pad");
    for (int look : {2, 0, 1}) {
        room.DisplayRoomVisual(look, false, true);
        CHECK(leaf.ColorOf("paint") == colors[look]);
    }
    room.MaterialSelection(2, true);
    CHECK(leaf.ColorOf("paint") == colors[2]);
}
