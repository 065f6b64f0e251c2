#include "app/StateReport.h"

#include <cxxabi.h>
#include <fmt/format.h>

#include <algorithm>
#include <cstdlib>
#include <memory>

#include "app/GameWindow.h"
#include "app/Session.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "engine/World.h"
#include "engine/interface/PanelMark.h"
#include "mechanics/guests/PatientBase.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/staff/StaffWalker.h"
#include "rooms/Room.h"
#include "rooms/RoomKind.h"
#include "services/TreatedPatientCounter.h"

using Quillon::Utility::TreatedPatientCounter;

namespace {
std::string ClassName(const Component& component) {
    int status = 0;
    std::unique_ptr<char, decltype(&std::free)> name(
        abi::__cxa_demangle(typeid(component).name(), nullptr, nullptr, &status), std::free);
    return status == 0 ? name.get() : "?";
}

Report PlayerReport() {
    Report report;
    auto* player = World::Get().FindFirst<PlayerBase>();
    Vector3 place = player ? player->Object().Position() : Vector3(0);
    return report("x", place.x)("z", place.z)("busy", player && player->playerBusy)(
        "blocked", player && player->StandsStill());
}

Report RoomsReport() {
    return Report::ListOf(World::Get().FindAll<RoomBase>(), [](const RoomBase* room) {
        auto patients = std::count_if(room->currentPatient.begin(), room->currentPatient.end(),
                                      [](auto& patient) { return bool(patient); });
        Report report;
        report("name", room->Object().Name())("kind", room->KindName())("level", room->roomLevel);
        return report("available", room->available)("clean", room->clean)("patients", patients);
    });
}

// Those that the player sees and can still pay.
Report PadsReport() {
    std::vector<PayStation*> pads = World::Get().FindAll<PayStation>();
    std::erase_if(pads, [](const PayStation* pad) { return !pad->IsOpen(); });
    return Report::ListOf(pads, [](const PayStation* pad) {
        return Report()("name", pad->Object().Name())("price", pad->totalPrice)("needed", pad->NeededMoney);
    });
}

Report StaffReport() {
    return Report::ListOf(World::Get().FindAll<StaffWalker>(), [](const StaffWalker* person) {
        return Report()("name", person->Object().Name())("kind", person->Kind())("busy", person->busy);
    });
}

Report PanelsReport() {
    return Report::ListOf(World::Get().FindAll<PanelMark>(),
                          [](const PanelMark* panel) { return Report::Of(panel->Object().Name()); });
}

Report PatientsReport() {
    return Report()("now", World::Get().FindAll<PatientBase>().size())("treated",
                                                                       TreatedPatientCounter::Count());
}

// The cost of the last picture; nothing while nobody looks.
Report PictureReport() {
    const Session* session = Session::Current();
    const GameWindow* window = session ? session->Window() : nullptr;
    auto drawn = window ? window->Renderer().LastFrame() : SceneRenderer::Counters();
    return Report()("drawCalls", drawn.drawCalls)("instances", drawn.instances)("triangles", drawn.triangles);
}

// A number of the wallet or the progress; 0 where there is no hospital.
template <class Owner, auto kNumber>
Report Counted() {
    auto* owner = World::Get().FindFirst<Owner>();
    return Report::Of(owner ? owner->*kNumber : 0);
}

constexpr struct {
    std::string_view name;
    Report (*read)();
} kFields[] = {
    {"scene", [] { return Report::Of(World::Get().ActiveScene().name); }},
    {"seconds", [] { return Report::Of(Clock::Get().GameSeconds()); }},
    {"money", Counted<WalletBase, &WalletBase::totalCurrency>},
    {"gems", Counted<WalletBase, &WalletBase::totalGem>},
    {"tokens", Counted<WalletBase, &WalletBase::totalToken>},
    {"level", Counted<ProgressBase, &ProgressBase::currentLevel>},
    {"stars", Counted<ProgressBase, &ProgressBase::currentStar>},
    {"player", PlayerReport},
    {"patients", PatientsReport},
    {"rooms", RoomsReport},
    {"pads", PadsReport},
    {"staff", StaffReport},
    {"panels", PanelsReport},
    {"picture", PictureReport},
    {"errors", [] { return Report::Of(Log::ErrorCount()); }},
};
}  // namespace

Report StateReport(std::string_view path) {
    std::string_view wanted = path.substr(0, path.find_first_of(".["));
    Report report;
    for (const auto& field : kFields)
        if (wanted.empty() || field.name == wanted) report(field.name, field.read());
    return report;
}

Report ObjectReport(const SceneObject& object) {
    Report report;
    report("name", object.Name())("path", object.Path())("shown", object.IsShown());
    report("tag", object.Tag())("layer", object.Layer())("position", object.Position());
    report("children", object.ChildCount());
    for (const Component* component : object.Components()) {
        Report fields;
        fields("on", component->IsOn());
        component->Describe(fields);
        report(ClassName(*component), fields);
    }
    return report;
}

// A key holds one kind of value; asked for another kind it answers with nothing.
std::string StoredText(std::string_view key) {
    const SettingsStore& store = Store();
    if (!store.Has(key)) return "none";
    if (std::string text(store.GetText(key)); !text.empty()) return text;
    if (float decimal = store.GetFloat(key); decimal != 0) return fmt::format("{:.7g}", decimal);
    return std::to_string(store.GetInt(key));
}
