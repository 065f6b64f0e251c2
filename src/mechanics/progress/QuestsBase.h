// Five tasks a day. Work all over the hospital is counted by its kind; a finished task pays its prize when
// the player takes it, and all five together pay gems.
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "mechanics/money/Currency.h"

// Counted, dealt and taken quests are stored at once, and each prize is paid once a day, however often
// somebody taps.
class QuestsBase : public Component, public Single<QuestsBase> {
public:
    // The numbers are stored. Hospitals share the first fourteen; each goes on with kinds of its own.
    enum class QuestType {
        HelperUpgrade,
        TakePatient,
        HealPatient,
        FillXRay,
        PatientXRayUse,
        CleanRoom,
        CleanRoomObject,
        UpgradeRoom,
        UnlockRoom,
        SpecialQuests,
        Booster,
        UpgradeLoader,
        SideMission,
        BuyNewRoom,
        // ---- For people
        BoobJob,
        GiveBirth,
        DropBattery,
        UnlockTattoo,
        DyeHair,
        // ---- For pets
        ServeCustomer = BoobJob,
        PlayWithAnimal,
        OpenGameArea,
        BuyAssistant,
    };
    static constexpr int kKinds = 19;
    static std::string_view NameOf(QuestType type, int hospital);
    static QuestType Named(std::string_view name, int hospital);  // an unknown name counts nothing

    struct Quest {
        std::string questString;
        QuestType type = QuestType::SpecialQuests;
        int questTarget = 1;
        Currency prizeType = Currency::Tokens;
        int prize = 0;
        std::string icon;
    };
    struct DailyQuestBar {
        Quest currentQuest;
        bool collected = false;
        Ref<SceneObject> gemStartDestination;  // its prize flies off here
    };
    static constexpr int kBars = 5;

    // ---- From the scene
    std::vector<Quest> firstDayQuests;  // five, or none at all
    std::vector<Quest> laterQuests;     // once the player knows the panel; none: always the first ones
    int mainPrize = 5;                  // gems for all five
    Ref<SceneObject> panel, DailyButtonBg, notification;  // the panel, its button, and the badge on that
    Ref<SceneObject> totalRewardGemStartDestination;

    // ---- The day
    bool isDailyActive = false;
    std::array<DailyQuestBar, kBars> questBars;
    int Progress(const DailyQuestBar& bar) const;  // up to its target
    bool IsClaimable(const DailyQuestBar& bar) const;
    int CollectedBars() const;
    bool IsMainPrizeClaimable() const { return CollectedBars() == kBars && !IsMainPrizeCollected(); }
    bool IsMainPrizeCollected() const;
    bool HasPrize() const;  // that waits for the player
    Event<> OnChanged;

    // Where a hospital has no quests nobody counts.
    static void AddProgressToDailyQuest(QuestType type, int value);
    virtual bool IsCounting() const { return true; }
    void NewQuests();
    void ResetProgresses();  // what was done and taken today is forgotten

    // ---- The panel
    void OpenDailyPanel();
    void CloseDailyPanel();
    void ClaimPrize(int row);
    void ClaimPrize();  // for all five

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

protected:
    virtual void Pay(const DailyQuestBar& bar, int row) = 0;
    virtual void PayMainPrize() = 0;
    virtual void BeforeOpening() {}
    void Count(QuestType type, int value);

private:
    // `isLater`: of a day on which the player knows the panel.
    const std::vector<Quest>& QuestsOf(bool isLater) const;
    void LoadQuest(int row);
    void Refresh();

    std::array<int, kKinds> dailyQuestProgress{};  // by kind
    bool isOpen = false;
};
