// The slots and the ready-made profiles, each with its buttons.
#pragma once
#include <functional>
#include <limits>
#include <string>

#include "extensions/DebugTools/PermanentSaveConfig.h"
#include "extensions/DebugTools/WindowActivator.h"

class InputField;
class Label;

namespace Quillon::Extensions::DebugTools {

// Asks for a name until it is one, or for any other text.
class PermanentSaveSlotNameUIView final : public Component {
public:
    using OnSave = std::function<void(const std::string&)>;

    static constexpr int kAnyLength = std::numeric_limits<int>::max();

    void Initialize(const std::string& defaultName, OnSave onClick, int maxNameLenght,
                    std::string_view title = "Name");
    void Save();

    Ref<InputField> field;
    Ref<Label> error, title;

private:
    OnSave OnSaveClick;
    int maxNameLenght = 0;
};

class PermanentSaveWindow final : public WindowActivator {
public:
    Ref<PermanentSaveSlotNameUIView> nameView;
    std::function<void()> ReRender;  // writes all slots anew

    void Open() override;
    void Save(int slot);
    void Load(int slot) { PermanentSaveConfig::Get().LoadAllFromSlot(slot); }
    void Rename(int slot);
    void Export(int slot);
    void Import(int slot);  // the dialog begins with what the clipboard holds
    void Delete(int slot);
};

WindowActivator& AddPermanentSaveWindow(SceneObject& canvas);

}  // namespace Quillon::Extensions::DebugTools
