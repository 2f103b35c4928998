/*
 * Leads the player through the older relic window in three steps: a region tab lists its relics, a
 * relic brings up its board, and a slot on the board makes EffectCon tell about that part. Each
 * step builds on what the one before it stored, first SelectCurrentTab, then SelectRelic. Boards
 * are made on demand, kept in DicRelicDetail and merely hidden when another takes over. The
 * server's answer arrives in SetRestoreResult, which either tells a refusal and redraws at once or
 * hands the outcome to RestoreResult.
 */
#include "ui/older/relics/RelicRegistCon.h"

#include "engine/Assets.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Growth.h"
#include "tables/DataHolder.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/growth/RelicTables.h"
#include "ui/framework/RowPool.h"
#include "ui/growth/relics/RelicDetailCon.h"
#include "ui/growth/relics/RelicInnerTabButton.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/relics/RelicLockObject.h"
#include "ui/older/relics/RelicRestoreEffectCon.h"
#include "ui/older/relics/RelicRestoreResult.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(RelicTabButton, Type1TabButton, FIELDS(Badge), ACTIONS(ClickTab))
COMPONENT(RelicRegistCon, Component,
          FIELDS(TabButtonList, InnerTabButtonList, InnerTabContainer, Scroll, RelicContentsRectTr, LockObject,
                 SelectRelicEffRectTr, EffectCon, RestoreResult),
          ACTIONS())

static const Dictionary<int, List<_TextData_RelicInfo*>>& Relics() {
    return TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping;
}
static bool HasNewRelic(int map) {
    const auto* relics = Relics().Find(map);
    const auto badges = OlderBadges();
    return relics && badges && std::any_of(relics->begin(), relics->end(), [&](const _TextData_RelicInfo* relic) {
               return badges->list_Badge_RelicID.Contains(relic->iRelic_Index);
           });
}

// --- The tab of a region

void RelicTabButton::SetMapIndex(int _MapIndex) {
    MapIndex = _MapIndex;
    ShowPart(Badge, HasNewRelic(MapIndex));
    SetText(RegionName());
}
// Regions from 100 up take the name of their world map; lower ones, and maps that can't be looked
// up, fall back to RelicRegion::NameOf.
std::string RelicTabButton::RegionName() const {
    constexpr int FirstMap = 100; // the numbers of regions are lower
    const Ref<MapManage> maps = MapIndex >= FirstMap ? Game().mapManage : nullptr;
    const auto map = maps ? maps->GetMapInfo(MapIndex) : nullptr;
    if (!map) return RelicRegion::NameOf(MapIndex);
    return ReplaceAll(map->GetWorldMapName(), Words("UI.TEXT.AREA"), ""); // without " 지역"
}
void RelicTabButton::ClickTab() {
    RegistCon->SelectTab(this);
}

// --- Regions, relics and their parts

void RelicRegistCon::Enabled() {
    // The window opens without a chosen region or a visible board. SelectRelic keeps its value,
    // though, which is why SlotOf also asks whether that board is in view.
    ShowPart(SelectRelicEffRectTr, false);
    ShowPart(InnerTabContainer, false);
    ShowPart(LockObject, false);
    ShowPart(RestoreResult, false);
    Scroll->SetVerticalPosition(0.5f);
    if (SelectCurrentTab) SelectCurrentTab->SetActive(false);
    SelectCurrentTab = nullptr;
    SetTabList();
    for (const auto& [relic, board] : DicRelicDetail) board->Object().SetActive(false);
    EffectCon->SetStat();
}

// Also called just to refresh the badges. It puts the bare region name back on the tabs, so
// SelectInnerTab sets its longer title after this call.
void RelicRegistCon::SetTabList() {
    const List<int> maps = Relics().Keys();
    ShowRows(TabButtonList, maps.Count(), [&](int i, RelicTabButton& tab) {
        tab.RegistCon = this;
        tab.SetMapIndex(maps[i]);
    });
}

void RelicRegistCon::SelectTab(const Ref<RelicTabButton>& _SelectTab) {
    if (SelectCurrentTab) SelectCurrentTab->SetActive(false);
    SelectCurrentTab = _SelectTab;
    SetTabList();
    SetInnerTabList();
    SelectCurrentTab->SetActive(true);
}

void RelicRegistCon::SetInnerTabList() {
    const auto* relics = Relics().Find(SelectCurrentTab->GetMapIndex());
    if (!relics || relics->Empty()) return ToastWords("UI.RELIC.NULL_ERROR");
    InnerTabContainer->SetActive(true);
    ShowRows(InnerTabButtonList, relics->Count(), [&](int i, RelicInnerTabButton& tab) {
        const _TextData_RelicInfo& relic = *(*relics)[i];
        tab.SetRelicInfo(&relic);
        // The handler refers to the table's row, not to a copy, so that row has to outlive the
        // tab's handler.
        tab.OnClick = [this, &relic] { SelectInnerTab(relic); };
    });
}

// Boards are stored by relic and not by prefab, so two relics with the same iPrefab_Index get a
// board each. A failed Make stores nothing, and the next selection tries again.
Ref<RelicDetailCon> RelicRegistCon::BoardOf(const _TextData_RelicInfo& relic) {
    if (const auto* made = DicRelicDetail.Find(relic.iRelic_Index)) return *made;
    const auto board = Templates::Make<RelicDetailCon>("RelicPrefab_" + std::to_string(relic.iPrefab_Index),
                                                       &RelicContentsRectTr->Object());
    if (!board) return nullptr;
    board->Serve(relic.iRelic_Index);
    DicRelicDetail.Add(relic.iRelic_Index, board);
    return board;
}

void RelicRegistCon::SelectInnerTab(const _TextData_RelicInfo& relic) {
    InnerTabContainer->SetActive(false);
    ShowPart(LockObject, false);
    Stop(scrolling);
    // Comes before SetTabList, which reads the badges again and so can drop the mark on the
    // region's tab.
    if (const auto badges = OlderBadges()) badges->RelicSeen(relic.iRelic_Index);
    SetTabList();
    SelectCurrentTab->SetText(SelectCurrentTab->RegionName() + BetweenFacts + relic.strRelic_Name);
    for (const auto& [index, board] : DicRelicDetail) board->Object().SetActive(false);
    const Ref<RelicDetailCon> board = BoardOf(relic);
    if (!board) return;
    SelectRelic = board;
    SelectRelic->Object().SetActive(true);
    SelectRelic->OnSlot = [this](const RelicIcon& slot) { SetSelectRelicParts(slot.RelicPartsID, slot.RectTr); };
    // SetSelectRelicParts works out its scroll position from this height, so it has to follow the
    // board that is shown.
    RelicContentsRectTr->SetHeight(SelectRelic->RectTr->Height());
    SelectRelic->Open();
    const Ref<PC> own = OwnCharacter();
    LockObject->Cover(relic.iRelic_Index, relic.iNeedLevel,
                      SelectRelic->GetLock() || (own && own->level < relic.iNeedLevel));
    SetSelectRelic(relic.iRelic_Index);
}

void RelicRegistCon::SetSelectRelic(int _RelicIndex) {
    Scroll->SetVerticalPosition(0.5f);
    ShowPart(SelectRelicEffRectTr, false);
    EffectCon->SetRelic(_RelicIndex);
}

void RelicRegistCon::SetSelectRelicParts(int _RelicPartsIndex, const Ref<RectTransform>& _RelicRectTr) {
    SelectRelicEffRectTr->Object().SetParent(&_RelicRectTr->Object(), Keep::Local);
    SelectRelicEffRectTr->SetAnchoredPosition({});
    ShowPart(SelectRelicEffRectTr, true);
    const float all = RelicContentsRectTr->Height(), seen = Scroll->Viewport->Height();
    const bool bFixed = all > seen; // otherwise the whole board is in view
    // An earlier scroll that still runs would go on setting the position against the new one.
    Stop(scrolling);
    // Aims at the middle of the view, as a share of the height that can be scrolled. With a board
    // of 1000, a view of 600 and a slot at 500 that is (500 - 300) / 400 = 0.5; a slot at 200
    // gives -0.25, clamped to 0. If the board just fits, the divisor would be 0.
    if (bFixed)
        Start(scrolling,
              ScrollTo(std::clamp((_RelicRectTr->AnchoredPosition().Y - seen / 2) / (all - seen), 0.f, 1.f)));
    EffectCon->SetRelicParts(_RelicPartsIndex);
}

// Moves evenly: a scroll from 0.5 to 1 stands at 0.75 after 0.1 seconds. The min keeps a long last
// frame from overshooting FixedEnd.
Routine RelicRegistCon::ScrollTo(float FixedEnd) {
    constexpr float Length = 0.2f;
    const float FixedStart = Scroll->VerticalPosition();
    float FixedTime = 0;
    while (FixedTime < Length) {
        co_await NextFrame();
        FixedTime += Clock::FrameTime();
        Scroll->SetVerticalPosition(FixedStart + std::min(FixedTime / Length, 1.f) * (FixedEnd - FixedStart));
    }
}

// --- The answer to restoring a part

bool RelicRegistCon::TakesAnswer() {
    return EffectCon->Asked.TakeAnswer(CP_RELICS_OPEN::ProtocolId);
}
// A failed roll is an outcome like success and goes to RestoreResult. Any other code is a refusal:
// the player gets its message, and the board and panel are redrawn here.
void RelicRegistCon::SetRestoreResult(int _RelicPartsIndex, int result, bool wasHeld) {
    const bool hasFailed = result == ENUM_ALL_ERROR_RELICS_FAIL;
    if (result != SUCCESS && !hasFailed) {
        TellRefusal(result);
        return ShowRestored(_RelicPartsIndex);
    }
    const RelicResult restored = wasHeld ? RelicResult::RestoreBack : RelicResult::Restore;
    RestoreResult->SetResult(_RelicPartsIndex, hasFailed ? RelicResult::Fail : restored, SlotOf(_RelicPartsIndex));
}
// SetRestoreResult passes a null on to SetResult, for example when the player has moved to another
// relic before the answer came.
Ref<RectTransform> RelicRegistCon::SlotOf(int part) const {
    if (!SelectRelic || !SelectRelic->Object().ActiveInHierarchy()) return nullptr;
    for (const Ref<RelicIcon>& icon : SelectRelic->RelicIcons)
        if (icon->RelicPartsID == part) return icon->RectTr;
    return nullptr;
}
void RelicRegistCon::ShowRestored(int _RelicPartsIndex) {
    if (SelectRelic) SelectRelic->UpdateRelic();
    EffectCon->ShowAnswer(_RelicPartsIndex);
}

void RelicRegistCon::TestInit() {
    // The exchange clears the flag while reading it, so a second call returns here. Relics already
    // in dicRelic_HoldData keep their data.
    if (!std::exchange(bTestInit, false)) return;
    for (const auto& [relic, row] : TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicInfo)
        if (!Game().dicRelic_HoldData.Contains(relic))
            Game().dicRelic_HoldData.Add(relic, std::make_shared<RelicData>(RelicData{relic, false}));
}
