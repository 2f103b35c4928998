/*
 * Reveals the results of making row by row, and sets a material beside the worn item. The result
 * panel is given counts only, so Open draws at random which rows fail and starts a routine that
 * adds the rows. ClickConfirm steers that routine through the shared pace, which the routine
 * itself sets to IsDone at its end. The other panel remembers the key of the worn item from Open
 * until Compare needs it.
 */
#include "ui/older/make/ItemMakeParts.h"

#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/make/OlderRecipes.h"

COMPONENT(ListItem_ItemMakeResult, Component, FIELDS(ItemIcon, Text_Name, Text_Result, effCover), ACTIONS())
COMPONENT(ItemMakeResultContainer, Component,
          FIELDS(_ListItem, Text_Confirm, Text_Suc, Text_Fail, Button_Type1_Confirm, ScrollRect_Result),
          ACTIONS(ClickConfirm))
COMPONENT(ItemMakeDetailView, Component,
          FIELDS(MakeItemDetailUIContainer, EquipItemDetailUIContainer, Button_Type1_Compare), ACTIONS(Compare, Close))

// --- Results

// A recipe that can't fail needs no list: one row tells how many items were made.
static bool IsToldInOneRow(const _TextData_ItemMakeInfo* recipe) {
    // An item without a recipe is also told in one row.
    return !recipe || recipe->IsCertain();
}

// Draws that many different numbers from 0 to end - 1.
static List<int> DrawNumbers(int wanted, int end) {
    List<int> left, drawn;
    for (int i = 0; i < end; ++i) left.Add(i);
    // Each drawn number leaves the list, so none can come twice, and the loop ends early when the
    // list runs out.
    while (drawn.Count() < wanted && !left.Empty()) {
        const int place = Random::Range(0, left.Count());
        drawn.Add(left[place]);
        left.RemoveAt(place);
    }
    return drawn;
}

void ItemMakeResultContainer::Open(int idx, int cnt, int sucCnt) {
    // This comes before the routine starts, because Reveal reads the pace for each row and would
    // otherwise find the one left from the last time.
    pace = Pace::OneASecond;
    Text_Confirm->SetText(Words("ItemMakeResultContainer.Open.46.29"));
    Text_Suc->SetText("0");
    Text_Fail->SetText("0");
    for (const auto& row : _ListItem) row->Object().SetActive(false);
    // An earlier routine has to stop first, or two of them would write to the same rows and
    // counts. For 10 tries with 7 successes, an uncertain recipe then gets 10 rows of one piece, 3
    // of them drawn as failures; a certain one gets a single row that stands for 7 pieces.
    Stop(corRoutine);
    Start(corRoutine,
          Reveal(IsToldInOneRow(ItemMaking().Recipe(idx)) ? Results{idx, 1, sucCnt, {}}
                                                          : Results{idx, cnt, 1, DrawNumbers(cnt - sucCnt, cnt)}));
}

static int StepOfMade(int item) {
    const _TextData_ItemMakeInfo* recipe = ItemMaking().Recipe(item);
    return recipe ? recipe->iItemMake_Upgrade : 0;
}

static void Flash(SceneObject& part) {
    if (Game().UIClickEffManager_) Game().UIClickEffManager_->UIEffect(&part);
}

// The results are taken by value, since the routine goes on after the temporary that Open builds
// for it is gone.
Routine ItemMakeResultContainer::Reveal(Results results) {
    int CurSucCnt = 0, CurFailCnt = 0;
    for (int CurArr = 0; CurArr < results.MakeCnt; ++CurArr) {
        // The pace is read again before each row. A press during the wait lets that second run
        // out, and from then on the rows come one a frame.
        if (pace == Pace::AtOnce)
            co_await NextFrame();
        else
            co_await Seconds(1);
        ShowRow(results, CurArr);
        if (results.list_Fail.Contains(CurArr)) {
            ++CurFailCnt;
        } else {
            CurSucCnt += results.PiecesOfRow;
            const int item = results.MakeIDX;
            // This is called once for each successful row, so a row that stands for many pieces
            // reports them once.
            Game().networkMain->TellIfRare(enum_SystemMsgType::ItemMake, item, StepOfMade(item));
        }
        Text_Suc->SetText(std::to_string(CurSucCnt));
        Text_Fail->SetText(std::to_string(CurFailCnt));
    }
    // The button flashes only if the player has let all rows come at their own pace.
    if (pace == Pace::OneASecond) Flash(*Button_Type1_Confirm);
    pace = Pace::IsDone;
    Text_Confirm->SetText(Words("ItemMakeResultContainer.ResultOne.170.33"));
}

static void ShowName(const Ref<Text>& label, const OlderItems::Row& item, int pieces) {
    label->SetText(pieces > 1 ? item.GetName() + TimesOver(pieces, " x ") : item.GetName());
    PaintInGrade(label, item.iItem_ItemRank);
}

void ItemMakeResultContainer::ShowRow(const Results& results, int CurArr) {
    const OlderItems::Row* item = OlderItems::RowOf(results.MakeIDX);
    const bool isFailed = results.list_Fail.Contains(CurArr);
    UIManager::CheckAndCreateTab(_ListItem, CurArr);
    ListItem_ItemMakeResult& row = *_ListItem[CurArr];
    row.Object().SetActive(true);
    ShowItemIcon(row.ItemIcon, results.MakeIDX, StepOfMade(results.MakeIDX));
    if (item) ShowName(row.Text_Name, *item, results.PiecesOfRow);
    row.Text_Result->SetText(
        Words(isFailed ? "ItemMakeResultContainer.ResultOne.137.50" : "ItemMakeResultContainer.ResultOne.145.50"));
    ShowPart(row.effCover, !isFailed);
    Game().SoundEffect(isFailed ? "BlowFx_SpColor_Whip" : "BlowSfx_Arrow");
    if (pace == Pace::OneASecond) Flash(row.Object());
    // Position 0 is the lower end, which keeps the newest row in view; a list that still fits
    // stays at its top.
    const bool isLonger = ScrollRect_Result->Content->Height() > ScrollRect_Result->Viewport->Height();
    ScrollRect_Result->SetVerticalPosition(isLonger ? 0 : 1);
}

void ItemMakeResultContainer::ClickConfirm() {
    // While rows are coming, a press only changes the pace, and more presses add nothing. The
    // panel can't be closed from here until Reveal has set IsDone.
    if (pace != Pace::IsDone) {
        pace = Pace::AtOnce;
        return;
    }
    ItemMaking().UIReset();
    Close();
}
void ItemMakeResultContainer::Close() {
    Object().SetActive(false);
}

// --- A material beside the worn item

void ItemMakeDetailView::Open(int idx) {
    ShowPart(EquipItemDetailUIContainer, false);
    ShowPart(MakeItemDetailUIContainer, true);
    MakeItemDetailUIContainer->DetailOpen(idx);
    const OlderItems::Row* row = OlderItems::RowOf(idx);
    const OlderItems::Owned worn = row ? OlderItems::WornInPlaceOf(*row) : nullptr;
    // 0 stands for nothing worn, and then the button for comparing is hidden as well.
    compareUid = worn ? worn->unique : 0;
    ShowPart(Button_Type1_Compare, compareUid != 0);
}
void ItemMakeDetailView::Compare() {
    // The item is looked up anew, as it may have left the bag since Open. If so, the worn side
    // stays hidden and the button stays.
    const OlderItems::Owned worn = OlderItems::Find(compareUid);
    ShowPart(EquipItemDetailUIContainer, bool(worn));
    ShowPart(Button_Type1_Compare, !worn);
    if (worn) EquipItemDetailUIContainer->DetailOpen(worn->index);
}
void ItemMakeDetailView::Close() {
    Object().SetActive(false);
}
