#include "ui/hud/screen/ContentOffers.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/player/PlayData.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/screen/OfferedGear.h"
#include "ui/maps/MapGround.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Where points are spent. Whoever has many of them is led there before anything else: nothing makes him stronger as
// quickly.
struct PointsWindow {
    int Window;
    const char* Name;
    bool (*HasMany)();
};
static constexpr std::array pointsWindows{
    PointsWindow{ToInt(enum_UICon::UICon_Charinfo), "UI.DUNGEON.POINTS.SPEND",
                 [] { return Game()._PlayData->_Stat.HasManyPoints(); }},
    PointsWindow{ToInt(enum_UICon::UICon_Mugong_New), "UI.OFFER.SKILL_POINTS",
                 [] {
                     constexpr int Many = 10;
                     return Game()._PlayData->_Stat._i32BonusSkillPoint >= Many && HeldSkills::CanStillGrowCheaply();
                 }},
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
    int first = 0;
    for (const PointsWindow& points : pointsWindows)
        if (points.HasMany()) {
            _Queue_OpenContent.Remove(points.Window);
            _Queue_OpenContent.Insert(first++, points.Window);
        }
    if (!_Queue_OpenContent.Contains(uicon)) _Queue_OpenContent.Add(uicon);
    ShowNextContent();
}

// Better gear that lies in the bag is put on by the same button, before all else.
static void OfferGear() {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->ShowNextContent();
}
static const bool gearIsOffered[] = {News::Hears(Refresh::Items, OfferGear), News::Hears(Refresh::Level, OfferGear),
                                     News::Hears(Refresh::Presets, OfferGear)};

void ContentOffers::ClickOpenContent() {
    if (const auto gear = GearToOffer()) return WearOffered(*gear);
    if (_Queue_OpenContent.Empty()) return;
    const int next = _Queue_OpenContent.First();
    _Queue_OpenContent.RemoveAt(0);
    if (IsRecommended(next)) _Queue_OpenContent.Add(next); // it stays that after a look
    OpenContent(next);
    ShowNextContent();
}

void ContentOffers::NoteSeen(int uicon) {
    if (!IsRecommended(uicon)) _Queue_OpenContent.Remove(uicon);
    ShowNextContent();
}

std::string ContentOffers::NameOfOffer(int uicon) {
    for (const PointsWindow& points : pointsWindows)
        if (uicon == points.Window && points.HasMany()) return Words(points.Name);
    if (IsRecommended(uicon) && !RecommendedNow()->strContent_Name.empty()) return RecommendedNow()->strContent_Name;
    for (const auto& [index, notice] : TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelPopUp)
        if (notice->iOpenUI_Index == uicon && !notice->strContent_Name.empty()) return notice->strContent_Name;
    return "";
}

void ContentOffers::ShowNextContent() {
    const auto gear = GearToOffer();
    const auto* row = gear ? TextDataHolder::GetTextData_ItemInfo().Find(gear->index) : nullptr;
    const bool hasAny = row || !_Queue_OpenContent.Empty();
    ShowPart(_Button_LevelContent, hasAny);
    if (!hasAny || !_Button_LevelContent) return;
    const std::string offer =
        row ? row->GetName(false) + " " + Words("UI.INVEN.ItemEquip") : NameOfOffer(_Queue_OpenContent.First());
    for (const Ref<Text>& label : _Button_LevelContent->GetComponentsInChildren<Text>(true))
        if (label->Object().Name() == "Goal") label->SetText(offer);
}

// A dungeon that is recommended to somebody who is in it means its boss.
static bool IsInRecommendedDungeon() {
    const _TextData_LevelPopUp* goal = ContentOffers::RecommendedNow();
    const auto* floors =
        goal ? TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo.Find(goal->iDungeon)
             : nullptr;
    const auto* first = floors ? floors->Get(1) : nullptr;
    return first && first->iDungeon_MapID == Game().MyMapIndex;
}

void ContentOffers::OpenContent(int uicon) {
    if (uicon == ToInt(enum_UICon::UICon_Dungeon) && IsInRecommendedDungeon() && MapGround::LeadToBoss()) return;
    UIManager::instance->UIOpen(static_cast<enum_UICon>(uicon), [](enum_UICon kind) {
        const auto dungeons = Opened<UICon_Dungeon>(kind);
        const _TextData_LevelPopUp* goal = RecommendedNow();
        if (dungeons && goal) dungeons->OpenedFromDogamIdx = goal->iDungeon;
    });
}
