// Steps about an item, a tablet or a skill look for its row in the window that lists it; others look for an NPC.
#include "ui/tutorial/Tutorial_Control.h"

#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "map/DirectionArrow.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/tablets/UICon_Mapae.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/skills/ListItem_Skill.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

using enum TutorialType;
using Kind = enum_UICon;

// Turns the item index of the step into the unique number of one held item, by which
// DelayInvenCheck then knows the row.
void Tutorial_Control::FindItemRow() {
    iFindUnique = Game().CheckInvenItemUniuqe(iFindIndex);
    if (iFindUnique == 0) return NextTutorial(); // he has none, or wears it
    // A window that is open already is switched to its All tab, as another tab may not list the
    // item. A closed one is opened afterwards, in FindUseObject.
    if (const auto inventory = Opened<UICon_Inven>(Kind::UICon_Inven))
        inventory->ClickMainTab(UICon_Inven::All, UICon_Inven::KeepDetails);
    FindUseObject(Kind::UICon_Inven, &Tutorial_Control::DelayInvenCheck);
}
void Tutorial_Control::FindTabletRow() {
    if (!TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Contains(iFindIndex)) return EndRun();
    FindUseObject(Kind::UICon_Mapae, &Tutorial_Control::DelayMapaeCheck);
}
void Tutorial_Control::FindSkillRow() {
    if (!TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Contains(iFindIndex)) return EndRun();
    // If the player lacks the skill, since he has sold its book, nothing is left to be shown.
    if (!Game().holdSkill.Contains(iFindIndex)) return SkipRest();
    // A skill that is on the bar already needn't be put there.
    for (const Ref<QuickSlotBtn>& slot : UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_->QuickSlotBtn)
        if (slot->SkillIndex == iFindIndex) {
            SavedSlot = slot;
            return SkipTo(퀵슬롯무공드래그);
        }
    FindUseObject(Kind::UICon_Mugong_New, &Tutorial_Control::DelaySkillCheck);
}

// Opens the window if need be and calls lookForRow 0.1 seconds later. The delayed methods use the
// result of Find without asking again, so they are scheduled only when the window is found.
void Tutorial_Control::FindUseObject(enum_UICon window, void (Tutorial_Control::*lookForRow)()) {
    UIManager& windows = *UIManager::instance;
    if (!Opened<UICon>(window)) windows.UIOpen(window);
    if (windows.Find<UICon>(window)) Schedule(0.1f, [this, lookForRow] { (this->*lookForRow)(); });
}

bool Tutorial_Control::TakeRow(const Ref<ListItem>& row) {
    // Of the buttons over the whole row the last takes the presses; small ones of its own aren't meant.
    const Vector2 middle = row->Object().Rectangle()->ScreenBox().Center();
    // The first button is taken whatever its state, so that a row without a better one still
    // offers something. A later one replaces it if it is enabled and covers the middle. With A and
    // C over the whole row, both enabled, and a small B at the edge between them, A is taken, B
    // passed over and C wins.
    Ref<Button> taken;
    for (const Ref<Button>& button : row->Object().GetComponentsInChildren<Button>(true))
        if (!taken || (button->IsEnabled() && button->Object().Rectangle()->Contains(middle))) taken = button;
    return TakeButton(taken);
}

// False means just that no row matches, and the caller decides how to go on. A matching row whose
// button can't be taken is dealt with here by NextTutorial and still gives true, or the caller
// would move on a second time.
bool Tutorial_Control::GoOnWithRow(InfinitScroll& list, const std::function<bool(const Ref<ListItem>& row)>& isWanted) {
    const auto found = std::ranges::find_if(list.list_ListItem, isWanted);
    if (found == list.list_ListItem.end()) return false;
    const Ref<ListItem> row = *found;
    list.ViewPortHitCheck(row);
    if (TakeRow(row)) {
        // isMeant is called after this method has returned, so it holds its own copies of the row
        // and the test. The test runs anew at each call, because a row may be hidden or come to
        // show another entry.
        isMeant = [row, isWanted] { return row && row->Object().ActiveInHierarchy() && isWanted(row); };
        TutorialProcess();
    } else {
        NextTutorial();
    }
    return true;
}

void Tutorial_Control::DelayInvenCheck() {
    InfinitScroll& list = *UIManager::instance->Find<UICon_Inven>(Kind::UICon_Inven)->InfinitScroll;
    const auto isWanted = [this](const Ref<ListItem>& row) {
        const auto cell = row.As<ListItem_Item_S>();
        return cell && cell->itemIcon->LiveData && cell->itemIcon->LiveData->unique == iFindUnique;
    };
    // A missing item costs one step, while a missing skill or tablet ends the run.
    if (!GoOnWithRow(list, isWanted)) NextTutorial();
}

void Tutorial_Control::SkipTo(TutorialType kind) {
    // Stops one before the wanted step: from 4, with the next step of that kind at 7, it runs over
    // 5 to 6, and NextTutorial(6) goes on with 7. If the kind doesn't come again, it ends at the
    // last step there is.
    int last = iSaveOrder; // the last step that is skipped
    while (tutorialInfo.Has(last + 1) && StepAt(last + 1).tutorialType != kind) ++last;
    NextTutorial(last);
}
void Tutorial_Control::SkipRest() {
    NextTutorial(tutorialInfo.Count());
}
void Tutorial_Control::DelaySkillCheck() {
    UICon_Mugong_New& skills = *UIManager::instance->Find<UICon_Mugong_New>(Kind::UICon_Mugong_New);
    // The tab comes first, since GoOnWithRow looks only through the rows that the list holds then.
    skills.ShowTabOf(iFindIndex);
    const auto isWanted = [this](const Ref<ListItem>& row) {
        const auto skill = row.As<ListItem_Skill>();
        return skill && skill->SkillIndex == iFindIndex;
    };
    if (!GoOnWithRow(*skills.InfinitScroll, isWanted)) EndRun();
}

void Tutorial_Control::DelayMapaeCheck() {
    InfinitScroll& list = *UIManager::instance->Find<UICon_Mapae>(Kind::UICon_Mapae)->infiniteScroll;
    const auto isWanted = [this](const Ref<ListItem>& row) {
        const auto tablet = row.As<ListItem_Mapae>();
        return tablet && tablet->iEachIndex == iFindIndex;
    };
    if (!GoOnWithRow(list, isWanted)) EndRun();
}

// --- NPCs

void Tutorial_Control::ExceptionTutorialCheck() {
    if (!tutorialInfo.Has(iSaveOrder)) return;
    TutorialInfo& step = StepAt(iSaveOrder);
    // For other steps a search that still runs isn't stopped here; it ends by itself once it sees
    // that iSaveOrder has changed.
    if (step.NPCIndex == 0 || (step.tutorialType != 이동 && step.tutorialType != 공격)) return;
    tutorialEditor->RemoveEffect();
    // An NPC left from an earlier look at this step would end the loop of the search before its
    // first round.
    step.character = nullptr;
    Stop(npcSearch);
    Start(npcSearch, IE_ExceptionTutoril_Check());
}

Routine Tutorial_Control::IE_ExceptionTutoril_Check() {
    constexpr float Pause = 1;
    // iSaveOrder can change during a wait, so the routine remembers for which step it was started.
    const int order = iSaveOrder;
    if (StepAt(order).tutorialType == 이동) {
        UIManager::instance->DirectionArrowCheck();
        co_return;
    }
    while (!StepAt(order).character) {
        co_await Seconds(Pause);
        if (iSaveOrder != order) co_return; // the next step looks for its own NPC
        if (!IsShown(Game()._Dir_Arrow)) UIManager::instance->DirectionArrowCheck();
        StepAt(order).character = FindNPC(StepAt(order).NPCIndex);
        if (StepAt(order).character)
            tutorialEditor->AddEffect();
        else
            tutorialEditor->RemoveEffect();
    }
    // A fight needs no more help once the foe is in view. After the run he is only marked.
    const bool bNextTutorial = !TutorialCheck;
    if (bNextTutorial) NextTutorial();
}

Ref<NPC> Tutorial_Control::FindNPC(int index) {
    const Ref<PC> me = OwnCharacter();
    if (!me) return nullptr;
    Ref<NPC> nearest;
    float least = 0;
    for (const auto& [id, object] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<NPC> npc = object.As<NPC>();
        if (!npc || !npc->npcInfo || npc->npcInfo->Index != index) continue;
        const Int3 way = npc->finaltilexy - me->finaltilexy;
        const float length = std::sqrt(static_cast<float>(way.X * way.X + way.Y * way.Y + way.Z * way.Z));
        // Distances count in tenths of a tile, and among equal ones the first NPC wins.
        const float distance = std::floor(10 * length) * 0.1f;
        // Ways of (10, 0, 0) and (10, 1, 0) have the lengths 10 and about 10.05; both count as
        // 10.0, so the later one doesn't replace the earlier.
        if (nearest && distance >= least) continue;
        nearest = npc;
        least = distance;
    }
    return nearest;
}
