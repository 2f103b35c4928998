#include "ui/hud/screen/ContentOffers.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "game/rules/HeldSkills.h"
#include "game/rules/Learnable.h"
#include "game/rules/PlacedStones.h"
#include "game/state/OwnState.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/MapGround.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// What the player has looked at since he reached Level. Until his next level it isn't put first again.
struct LookedAt {
    int Level = 0;
    List<enum_UICon> Windows;
    List<int> Skills; // that he could learn and was shown
};
LookedAt& LookedAtThisLevel() {
    LookedAt& looked = OwnState<LookedAt>();
    const Ref<PC> own = OwnCharacter();
    const int level = own ? own->level : 0;
    if (looked.Level != level) looked = {.Level = level};
    return looked;
}
} // namespace

// Something that the player can use now, or for little money, to become stronger, such as unspent points. It is offered
// before anything that a level has opened: nothing else makes him stronger as quickly. Once he has looked at it, it
// isn't offered again until his next level.
struct IdleStrength {
    enum_UICon Window;
    const char* Name;
    bool (*Waits)(); // false also if he has looked at it
};
static bool IsNew(enum_UICon window) {
    return !LookedAtThisLevel().Windows.Contains(window);
}
static bool HasManySkillPoints() {
    constexpr int Many = 10;
    return Game()._PlayData->_Stat.BonusSkillPoint() >= Many && HeldSkills::CanStillGrowCheaply();
}
// The skill that he could learn next and hasn't looked at; 0 for none, or while he has many points to spend first.
static int SkillToLearn() {
    return HasManySkillPoints() ? 0 : Learnable::Cheapest(LookedAtThisLevel().Skills);
}
static bool HasIdleStones() {
    return PlacedStones::AreIdle();
}
static constexpr std::array idleStrengths{
    IdleStrength{.Window = enum_UICon::UICon_Charinfo,
                 .Name = "UI.DUNGEON.POINTS.SPEND",
                 .Waits = [] { return IsNew(enum_UICon::UICon_Charinfo) && Game()._PlayData->_Stat.HasManyPoints(); }},
    IdleStrength{.Window = enum_UICon::UICon_Mugong_New,
                 .Name = "UI.OFFER.SKILL_POINTS",
                 .Waits = [] { return IsNew(enum_UICon::UICon_Mugong_New) && HasManySkillPoints(); }},
    // In the same window. That he has opened it says nothing: SkillToLearn knows which skills he has looked at.
    IdleStrength{.Window = enum_UICon::UICon_Mugong_New,
                 .Name = "UI.OFFER.NEW_SKILL",
                 .Waits = [] { return SkillToLearn() != 0; }},
    IdleStrength{.Window = enum_UICon::UICon_EightStone,
                 .Name = "UI.OFFER.EIGHT_STONES",
                 .Waits = [] { return IsNew(enum_UICon::UICon_EightStone) && HasIdleStones(); }},
};

static bool IsRecommended(int uicon) {
    const _TextData_LevelPopUp* goal = ContentOffers::RecommendedNow();
    return goal && goal->iOpenUI_Index == uicon;
}

const _TextData_LevelPopUp* ContentOffers::RecommendedNow() {
    const Ref<PC> own = OwnCharacter();
    return own ? TextDataHolder::GetTextData_LevelPopUp().GoalAt(own->level) : nullptr;
}

void ContentOffers::OfferContent(int uicon) {
    if (!_Queue_OpenContent.Contains(uicon)) _Queue_OpenContent.Add(uicon);
    ShowNextContent();
}
static const int offersBegin = OnFirstMap([](BaseScreenUI& screen) {
    if (const _TextData_LevelPopUp* goal = ContentOffers::RecommendedNow()) screen.OfferContent(goal->iOpenUI_Index);
});

static void ShowOffer() {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->ShowNextContent();
}
static const int offersFollowPlaces = GameMain::MapIsReady.Add(ShowOffer);
static const bool offersFollowNews[] = {
    News::Hears(Refresh::Items, ShowOffer),
    News::Hears(Refresh::Level, ShowOffer),
    News::Hears(Refresh::Presets, ShowOffer),
    News::Hears(Refresh::Coins,
                [] {
                    if (IsInVillage()) ShowOffer(); // elsewhere no skill is offered that he could pay for
                }),
};

// The name of what a level has opened, or of what is recommended; empty if the table has none.
static std::string NameOfContent(int uicon) {
    if (IsRecommended(uicon) && !ContentOffers::RecommendedNow()->strContent_Name.empty())
        return ContentOffers::RecommendedNow()->strContent_Name;
    for (const auto& [index, notice] : TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelPopUp)
        if (notice->iOpenUI_Index == uicon && !notice->strContent_Name.empty()) return notice->strContent_Name;
    return "";
}
ContentOffers::Offer ContentOffers::NextOffer() const {
    const auto gear = GearToOffer();
    if (const auto* row = gear ? TextDataHolder::GetTextData_ItemInfo().Find(gear->index) : nullptr)
        return {.Name = row->GetName(false) + " " + Words("UI.INVEN.ItemEquip"), .Gear = gear->unique};
    for (const IdleStrength& strength : idleStrengths)
        if (strength.Waits()) return {.Name = Words(strength.Name), .Window = ToInt(strength.Window)};
    if (_Queue_OpenContent.Empty()) return {};
    return {.Name = NameOfContent(_Queue_OpenContent.First()), .Window = _Queue_OpenContent.First()};
}

void ContentOffers::ShowNextContent() {
    _Queue_OpenContent.RemoveAll([](int uicon) { return NameOfContent(uicon).empty(); });
    Offered = NextOffer();
    ShowPart(_Button_LevelContent, !Offered.Name.empty());
    if (Offered.Name.empty() || !_Button_LevelContent) return;
    for (const Ref<Text>& label : _Button_LevelContent->GetComponentsInChildren<Text>(true))
        if (label->Object().Name() == "Goal") label->SetText(Offered.Name);
}

void ContentOffers::ClickOpenContent() {
    const Offer next = Offered;
    // The gear is better in every way, even if a set is lost by it, so the player isn't asked.
    if (next.Gear != 0) return MainScreen()->EquipAndUse(next.Gear);
    if (next.Window == 0) return;
    _Queue_OpenContent.Remove(next.Window);
    if (IsRecommended(next.Window)) _Queue_OpenContent.Add(next.Window); // a recommendation is offered again later
    OpenContent(next.Window);
    LookedAtThisLevel().Windows.Add(enum_UICon{next.Window});
    ShowNextContent();
}

void ContentOffers::NoteSeen(enum_UICon window) {
    if (!IsRecommended(ToInt(window))) _Queue_OpenContent.Remove(ToInt(window));
    LookedAtThisLevel().Windows.Add(window);
    ShowNextContent();
}

// True if the player already is in the dungeon that is recommended. Then he is led to its boss.
static bool IsInRecommendedDungeon() {
    const _TextData_LevelPopUp* goal = ContentOffers::RecommendedNow();
    const auto* floors =
        goal ? TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo.Find(goal->iDungeon)
             : nullptr;
    const auto* first = floors ? floors->Get(1) : nullptr;
    return first && first->iDungeon_MapID == Game().MyMapIndex;
}

static void LeadToRecommendedDungeon() {
    if (IsInRecommendedDungeon() && MapGround::LeadToBoss()) return;
    UIManager::instance->UIOpen(enum_UICon::UICon_Dungeon, [](enum_UICon kind) {
        const auto dungeons = Opened<UICon_Dungeon>(kind);
        const _TextData_LevelPopUp* goal = ContentOffers::RecommendedNow();
        if (dungeons && goal) dungeons->OpenedFromDogamIdx = goal->iDungeon;
    });
}
static void ShowSkillToLearn() {
    UIManager::instance->UIOpen(enum_UICon::UICon_Mugong_New, [skill = SkillToLearn()](enum_UICon kind) {
        const auto skills = Opened<UICon_Mugong_New>(kind);
        if (!skills || skill == 0) return;
        LookedAtThisLevel().Skills.Add(skill); // the menu opens the window without it: then it's still offered
        skills->ShowSkill(skill);
        ShowOffer(); // of the next skill, or of something else
    });
}
void ContentOffers::OpenContent(int uicon) {
    switch (const enum_UICon window{uicon}) {
    case enum_UICon::UICon_Dungeon: return LeadToRecommendedDungeon();
    case enum_UICon::UICon_Mugong_New: return ShowSkillToLearn();
    default: return UIManager::instance->UIOpen(window);
    }
}
