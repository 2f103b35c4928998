/*
 * Fills the panel for one monster and sends the player's requests for it. SetListItem_MonsterCon
 * stores the monster that the other methods work on and opens the information tab;
 * ClickMonsterInfoTab then fills the half that is shown. SetButtonInfo derives currentBtn from the
 * progress and the bag, and ClickCollectOrReceiveBtn acts on that stored value, so SetButtonInfo
 * has to run again after either changes.
 */
#include "ui/books/MonsterCollectInfoCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/Control_BookWarp.h"
#include "ui/books/MonsterRewards.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/dungeons/ListItem_DropItemAccordion.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"

COMPONENT(MonsterCollectInfoCon, Component,
          FIELDS(Text_MonsterName, Text_CollectItem, Text_RewardItem, Text_CollectCount, Text_CollectHeld,
                 Text_CollectionData, Text_BtnText, CollectionItemInfo, RewardItemInfo, Obj_Taken, Obj_CollectBadge,
                 Obj_StoryClosed, Btn_RewardReceive, Text_MonsterInfoTab, Obj_MonsterInfoTabSelected, Image_DropLock,
                 Obj_MonsterInfo_ScrollView, Obj_MonsterInfo_BotCon, Obj_MonsterInfo_DropList_ScrollView,
                 _ItemGroupAccordions, Button_CheckBox, Text_CheckBox_Title, obj_CheckBox, control_BookWarp),
          ACTIONS(ClickMonsterInfoTab, ClickCollectOrReceiveBtn, ClickMap, ClickWarp, Click_TargetHunt_Add_CheckBox,
                  Set_TargetHunt_Add_Button))
OPTIONAL(MonsterCollectInfoCon, Set_TargetHunt_Add_Button)

void MonsterCollectInfoCon::SetListItem_MonsterCon(int index) {
    monster = TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo.Get(index);
    // For an unknown index the panel keeps its old contents, but the pointer is null now, so the
    // click handlers do nothing.
    if (!monster) return;
    // The selection mark sits on the tab's button, so its parent is switched to hide the whole
    // tab. An index of 0 means that the monster has no list of drops.
    Obj_MonsterInfoTabSelected[Drops]->Parent()->SetActive(monster->iDropListIndex != 0);
    ClickMonsterInfoTab(Information);
}

void MonsterCollectInfoCon::ClickMonsterInfoTab(InfoTab tab) {
    if (!monster) return;
    // This comes before anything is repainted, so a refused click leaves the current tab as it
    // was.
    if (tab == Drops && !monster->IsComplete()) return ToastWords("UICon_Book_NPC.MonsterInfo.SujibFailed");
    PaintTabs(Text_MonsterInfoTab, Obj_MonsterInfoTabSelected, tab);
    const bool isInformation = tab == Information;
    ShowPart(Obj_MonsterInfo_ScrollView, isInformation);
    ShowPart(Obj_MonsterInfo_BotCon, isInformation);
    ShowPart(Obj_MonsterInfo_DropList_ScrollView, !isInformation);
    const auto book = Object().GetComponentInParent<UICon_Book_NPC>();
    if (isInformation) {
        SetMonsterInfo();
        // The tick is read from the book each time the tab opens, since the panel may have shown
        // another monster before.
        ShowPart(obj_CheckBox, book->IsHuntTarget(monster->iMonster_npcIndex));
    } else {
        SetMonsterInfo_DropList();
    }
    // The box needs both the information tab and a main tab with hunt targets, so opening the
    // drops hides it.
    Set_TargetHuntModeUI(isInformation && UICon_Book_NPC::HasHuntTargets(book->iMainTab));
}

// --- The monster

void MonsterCollectInfoCon::SetMonsterInfo() {
    const bool isComplete = monster->IsComplete();
    Text_MonsterName->SetText(ReplaceAll(monster->strMonster_Name, "\n", " "));
    Text_CollectionData->SetText(isComplete ? monster->strMonster_Explain : NoneText);
    TextColours::SetTextColor(isComplete ? enum_TextColor::White : enum_TextColor::Gray, Text_CollectionData);
    ShowPart(Text_CollectionData, isComplete);
    ShowPart(Obj_StoryClosed, !isComplete);
    const std::string count =
        GoalCountText(monster->Progress().iCollectedCount, monster->iCollection_NeedCount, OutOf::Wide);
    Text_CollectCount->SetText("(" + count + ")");
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(monster->iCollection_ItemIndex);
    Text_CollectItem->SetText(item ? item->GetName(false) : "");
    SetButtonInfo();
    CollectionItemInfo->SetItemIcon(monster->iCollection_ItemIndex, false, 1);
    CollectionItemInfo->OpensAs = enum_UICon_Item_DetailOpenType::MonsterDogam;
    ShowMonsterReward(RewardItemInfo, Text_RewardItem, monster->iReward_ItemType, monster->iReward_ItemIndex,
                      monster->iReward_Count);
}

void MonsterCollectInfoCon::SetButtonInfo() {
    using enum Enum_DogamCondition;
    if (!monster) return;
    const MonsterProgress progress = monster->Progress();
    // Zero or less means that everything is handed in, so a count above the need is treated as
    // complete.
    const int missing = monster->iCollection_NeedCount - progress.iCollectedCount;
    // Only the first branch below writes this text. Without clearing it, the numbers of the
    // monster shown before would remain.
    Text_CollectHeld->SetText("");
    if (missing > 0) {
        // With 10 needed and 7 registered, missing is 3. If the bag holds 5, now is 3 and the
        // button counts 3 of 3; if it holds 2, the button counts 2 of 3.
        const int held = Game().CountToSpend(monster->iCollection_ItemIndex), now = std::min(held, missing);
        // Says what the numbers on the button count: not those that are registered already.
        Text_CollectHeld->SetText(
            GameMain::GetTranslationFile("UI.MonsterBook.Collect.Held", {"<HELD>", "<NOW>", "<MISSING>"},
                                         {PiecesInText(held), PiecesInText(now), PiecesInText(missing)}));
        // The closing bracket is added here, so the translated text has to bring the opening one.
        Text_BtnText->SetText(GameMain::GetAutoTranslate("MonsterCollectInfoCon.SetButtonInfo.178.33") +
                              GoalCountText(now, missing, OutOf::Tight) + ")");
        // CheckCollectionAble decides whether the button works; the count in now is only for the
        // text.
        currentBtn = UICon_Book_NPC::CheckCollectionAble(monster->iCollection_ItemIndex) ? Collect : None;
    } else if (!progress.bReceive) {
        Text_BtnText->SetText(GameMain::GetAutoTranslate("MonsterCollectInfoCon.SetButtonInfo.193.33"));
        currentBtn = Reward;
    } else {
        Text_BtnText->SetText(GameMain::GetAutoTranslate("MonsterCollectInfoCon.SetButtonInfo.201.33"));
        currentBtn = None;
    }
    // From here on, the parts follow from missing, bReceive and currentBtn, so all three branches
    // share these lines and none can leave a part in the state of another monster.
    ShowPart(Image_DropLock, missing > 0);
    ShowPart(Obj_Taken, progress.bReceive);
    ShowPart(Obj_CollectBadge, currentBtn != None);
    SetUsable(Btn_RewardReceive, currentBtn != None);
    // The reason is set in every state. While a reward waits it says that the reward is taken, but
    // then the button is usable.
    SetWhyDead(Btn_RewardReceive,
               Words(missing > 0 ? "MonsterCollectInfoCon.NothingToCollect" : "MonsterCollectInfoCon.Taken"));
}
void MonsterCollectInfoCon::ClickCollectOrReceiveBtn() {
    if (!monster) return;
    const int index = monster->iMonster_BookIndex;
    // Both requests name the monster by its index in the book, not by its NPC index. No amount is
    // sent along when items are handed in.
    switch (currentBtn) {
    case Enum_DogamCondition::Reward: return Game().networkMain->MonsterBookReceive(RewardOf::OneMonster, index);
    case Enum_DogamCondition::Collect: return Game().networkMain->MonsterBookCollect(index);
    case Enum_DogamCondition::None: return Log::Info("버튼 비활 상태");
    }
}

// --- Where it lives

void MonsterCollectInfoCon::ClickMap() {
    if (!monster) return;
    // Dungeon monsters are dealt with first: for them neither the siege nor the world map is
    // considered.
    if (Control_BookWarp::LivesInDungeon(*monster)) return Control_BookWarp::OpenDungeon(monster->iDungeonIdx);
    // When this returns true, the world map must not be opened as well.
    if (Game().OpenSiegeInPlaceOfMap()) return;
    // The warp is copied into the callback, so it stays the one that was clicked even if the panel
    // has moved on to another monster by the time the callback runs.
    UIManager::instance->UIOpen(enum_UICon::UICon_WorldMap, [warp = monster->iWarp](enum_UICon kind) {
        const auto map = UIManager::instance->Find<UICon_WorldMap>(kind);
        if (!IsShown(map)) return; // some places have no map
        map->NpcBookParantOpen(warp);
        map->NpcBookOpen(warp);
    });
}
void MonsterCollectInfoCon::ClickWarp() {
    if (monster) control_BookWarp->WarpSetting(monster->iMonster_BookIndex);
}

// --- What it drops

void MonsterCollectInfoCon::SetMonsterInfo_DropList() {
    // ClickMonsterInfoTab calls this only after checking that a monster is set and complete, so
    // neither is checked again here.
    const RectTransform& area = *Obj_MonsterInfo_DropList_ScrollView->Rectangle();
    ShowDropSections(_ItemGroupAccordions, monster->iDropListIndex, area.Height());
}

// --- Automatic hunting

void MonsterCollectInfoCon::Set_TargetHuntModeUI(bool on) {
    constexpr float WithBox = 130, WithoutBox = 70;
    ShowPart(Button_CheckBox, on);
    // The lower offset is 130 with the box and 70 without it, which frees 60 units for the box. X
    // is passed back unchanged, since the offset is set as a pair.
    Obj_MonsterInfo_ScrollView->SetOffsetMin({Obj_MonsterInfo_ScrollView->OffsetMin().X, on ? WithBox : WithoutBox});
}
void MonsterCollectInfoCon::Set_TargetHunt_Add_Button(bool on) {
    Button_CheckBox->GetComponent<Button>()->SetInteractable(on);
    TextColours::SetTextColor(on ? enum_TextColor::White : enum_TextColor::Gray, Text_CheckBox_Title);
}
void MonsterCollectInfoCon::Click_TargetHunt_Add_CheckBox() {
    constexpr int Most = TargetHunt::MostTargets;
    if (!monster) return;
    const auto book = Object().GetComponentInParent<UICon_Book_NPC>();
    // Read before anything changes: a monster that is already a target gets removed, any other
    // gets added.
    const bool adds = !book->IsHuntTarget(monster->iMonster_npcIndex);
    // The limit applies to adding only, so a player with a full list can still remove a target.
    // The return leaves the tick and the list unchanged.
    if (adds && Game().listTargetHuntNPCIndexs.Count() >= Most)
        return GameScreen::Toast(
            GameMain::GetTranslationFile("UI.TargetHuntMode.Monster.MaxOver", "<COUNT>", std::to_string(Most)));
    ShowPart(obj_CheckBox, adds);
    UIManager::instance->BaseScreenUI_->TargetHunt_PlayerPrefs_UpdateIndex(monster->iMonster_npcIndex, adds);
    // The list may have been refilled, so the monster can be in another row now.
    book->InfinitScroll->RefreshListItem(false);
}
