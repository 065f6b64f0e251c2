#include "extensions/DebugTools/PermanentSaveConfig.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/AssetFile.h"
#include "engine/Store.h"
#include "engine/World.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace Quillon::Extensions::DebugTools {

namespace {
using Type = PermanentSaveValueType;
constexpr const char* kFile = "config/PermanentSaveConfig.txt";
constexpr const char* kPriceTables[] = {"MedicalPrices", "BeautyPrices", "VetPrices"};  // by hospital

std::string ReadValue(std::string_view key, Type type) {
    if (type == Type::Int) return fields::Write(Store().GetInt(key));
    return type == Type::Float ? fields::Write(Store().GetFloat(key)) : Store().GetText(key);
}

// False: the text is no such value.
bool WriteValue(std::string_view key, Type type, std::string_view text, bool isTrial = false) {
    int whole = 0;
    float decimal = 0;
    if (type == Type::Int && !fields::Read(text, whole)) return false;
    if (type == Type::Float && !fields::Read(text, decimal)) return false;
    if (isTrial) return true;
    if (type == Type::Int) Store().SetInt(key, whole);
    if (type == Type::Float) Store().SetFloat(key, decimal);
    if (type == Type::String) Store().SetText(key, text);
    return true;
}

// Whatever is saved on the way out would spoil what was just restored.
void BeginAnew() {
    Store().ForceToDisk();
    ReplaceStore(nullptr);
    if (World::Get().endProgram) World::Get().endProgram();
}

std::vector<std::string_view> Pieces(std::string_view text, char separator) {
    std::vector<std::string_view> pieces;
    Split(text, separator, [&pieces](std::string_view piece) { pieces.push_back(piece); });
    return pieces;
}
}  // namespace

std::span<const AssetField> PermanentSavePreMadeSaveHolder::Fields() {
    using Holder = PermanentSavePreMadeSaveHolder;
    static constexpr AssetField fields[] = {Field<&Holder::name>, Field<&Holder::preMadeSaveData>};
    return fields;
}

std::span<const AssetField> PermanentSaveConfig::Fields() {
    using Config = PermanentSaveConfig;
    static constexpr AssetField fields[] = {Field<&Config::slots>,           Field<&Config::maxNameLenght>,
                                            Field<&Config::numbers>,         Field<&Config::decimals>,
                                            Field<&Config::texts>,           Field<&Config::hospitalNumbers>,
                                            Field<&Config::hospitalDecimals>};
    return fields;
}

const PermanentSaveConfig& PermanentSaveConfig::Get() {
    static const PermanentSaveConfig config = [] {
        PermanentSaveConfig read;
        AssetFile(kFile).Load(read);
        return read;
    }();
    return config;
}

std::vector<PermanentSavePreMadeSaveHolder> PermanentSaveConfig::PreMadeSaveHolders() {
    return AssetFile(kFile).LoadList<PermanentSavePreMadeSaveHolder>("PreMadeSave");
}

std::vector<PermanentSaveSaveData> PermanentSaveConfig::SaveData() const {
    std::vector<PermanentSaveSaveData> data;
    for (const std::string& key : numbers) data.push_back({key, Type::Int});
    for (const std::string& key : decimals) data.push_back({key, Type::Float});
    for (const std::string& key : texts) data.push_back({key, Type::String});
    for (size_t hospital = 0; hospital < std::size(kPriceTables); hospital++) {
        std::string prefix = std::to_string(hospital);
        for (const std::string& key : hospitalNumbers) data.push_back({prefix + key, Type::Int});
        for (const std::string& key : hospitalDecimals) data.push_back({prefix + key, Type::Float});
        for (const std::string& row : DatabaseController::EntriesOf(kPriceTables[hospital]))
            data.push_back({prefix + "Own" + row, Type::Int});
    }
    return data;
}

// ---- Slots

std::string PermanentSaveConfig::GetSlotKey(int slotIndex) {
    return fmt::format("PermanentSaveSlot{}_", slotIndex);
}
std::string PermanentSaveConfig::GetSlotName(int slotIndex) {
    return Store().GetText("name_" + GetSlotKey(slotIndex));
}
void PermanentSaveConfig::SetSlotName(std::string_view slotName, int slotIndex) {
    Store().SetText("name_" + GetSlotKey(slotIndex), slotName);
}

static void Copy(const std::string& from, const std::string& to, PermanentSaveValueType type) {
    if (Store().Has(from))
        WriteValue(to, type, ReadValue(from, type));
    else
        Store().Delete(to);  // that a key is there at all often means something
}

void PermanentSaveConfig::SaveAllToSlot(int slotIndex, std::string_view slotName) const {
    SetSlotName(slotName, slotIndex);
    for (const auto& [key, type] : SaveData()) Copy(key, GetSlotKey(slotIndex) + key, type);
}

void PermanentSaveConfig::LoadAllFromSlot(int slotIndex) const {
    if (GetSlotName(slotIndex).empty()) return;
    for (const auto& [key, type] : SaveData()) Copy(GetSlotKey(slotIndex) + key, key, type);
    BeginAnew();
}

void PermanentSaveConfig::LoadDataFromPreMadeHolder(const PermanentSavePreMadeSaveHolder& holder) {
    for (const std::string& entry : holder.preMadeSaveData) {
        auto pieces = Pieces(entry, ':');
        Type type;
        if (pieces.size() == 3 && fields::Read(pieces[1], type)) WriteValue(pieces[0], type, pieces[2]);
    }
    BeginAnew();
}

void PermanentSaveConfig::DeleteSlot(int slotIndex) const {
    SetSlotName("", slotIndex);
    for (const auto& [key, type] : SaveData()) Store().Delete(GetSlotKey(slotIndex) + key);
}

// ---- As text

std::string PermanentSaveConfig::ExportFromSlot(int slotIndex) const {
    std::string text, name = GetSlotName(slotIndex);
    for (const auto& [key, type] : SaveData()) {
        std::string kept = GetSlotKey(slotIndex) + key;
        if (!Store().Has(kept)) continue;
        text += fmt::format("{}{};{};{};{}", text.empty() ? "" : "\n", name, key, fields::Write(type),
                            ReadValue(kept, type));
    }
    return text;
}

std::optional<std::string> PermanentSaveConfig::ImportFromText(std::string_view text, int slotIndex) const {
    constexpr size_t kLongest = 10'000;  // of one value
    struct Entry {
        std::string_view key, value;
        Type type;
    };
    std::vector<Entry> entries;
    std::string name;
    const auto known = SaveData();
    int number = 0;
    for (std::string_view line : Pieces(text, '\n')) {
        number++;
        auto pieces = Pieces(Trim(line), ';');
        Type type;
        if (pieces.size() != 4 || !fields::Read(pieces[2], type) || pieces[3].size() > kLongest ||
            !WriteValue(pieces[1], type, pieces[3], true))
            return fmt::format("Line {} is no \"name;key;type;value\"", number);
        bool isKnown = std::ranges::any_of(
            known, [&](auto& data) { return data.prefsKey == pieces[1] && data.type == type; });
        if (!isKnown) return fmt::format("Line {}: slots keep no {} \"{}\"", number, pieces[2], pieces[1]);
        if (name.empty()) name = pieces[0];
        entries.push_back({pieces[1], pieces[3], type});
    }
    if (name.empty() || name.size() > kLongest) return "The slot needs a name";
    DeleteSlot(slotIndex);
    SetSlotName(name, slotIndex);
    for (const Entry& entry : entries)
        WriteValue(GetSlotKey(slotIndex).append(entry.key), entry.type, entry.value);
    return std::nullopt;
}

}  // namespace Quillon::Extensions::DebugTools
