/*
 * Fills the details panel for one place of a boss area from its live state. SetBossData empties
 * the panel, finds the boss in the tables and passes it on for the name, picture, home and drops,
 * which the scroll list then shows row by row. Group and Local remember which place is shown, and
 * BossArea_BossMap reads them to renew an open panel. A countdown runs only for a dead boss, and
 * each new state stops the one before.
 */
#include "ui/dungeons/BossAreaCon_BossData.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_NPCBookInfo.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/dungeons/BossArea_BossIcon.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/quests/UICon_Quest.h"

COMPONENT(BossAreaCon_BossData, UICon,
          FIELDS(_Text_Name, _Text_RespawnTime, _Text_Difficulty, _Text_From, _Image_TextName_Background,
                 _Image_BossImage, _infinitScroll),
          ACTIONS(OnClick_Close))

void BossAreaCon_BossData::Close() {
    UICon::Close();
    Clear();
}
void BossAreaCon_BossData::Clear() {
    // A countdown left running would go on writing its time for the next boss shown, even a living
    // one.
    regeneration.Stop();
    WriteText(_Text_Name, "");
    WriteText(_Text_RespawnTime, "");
    List_DropIndex.Clear();
    Group = Local = 0;
}

void BossAreaCon_BossData::SetBossData(const LiveBossArea& state) {
    if (!IsShown(Ref(this))) Open();
    Clear();
    const bool isDead = state._bIsDead();
    // For a dead boss this is the row of its successor, so the name, difficulty, picture and drops
    // below all belong to the boss still to come, and grey marks it as absent.
    const _TextData_BossArea* row = TextDataHolder::GetTextData_BossArea().m_dicTextData_BossArea.Get(
        isDead ? state.i32NextIndex() : state.i32StateIndex());
    const auto* boss = row ? TextDataHolder::GetTextData_NPCInfo().Find(row->_i32BossIndex) : nullptr;
    if (!boss) return Close();
    SetNpcData(*boss, isDead);
    WriteText(_Text_Difficulty,
              NamedText(Words("UI.Confirm.PartyDungeon.Difficulty"),
                        Words("UI.BossArea.BossInfo.Difficulty_" + std::to_string(row->_i32LocalGrade))));
    for (const Ref<Text>& label : {_Text_Difficulty, _Text_From})
        TextColours::SetTextColor(isDead ? enum_TextColor::Gray : enum_TextColor::White, label);
    if (_Image_TextName_Background) _Image_TextName_Background->SetColor(ColorBehindBossName(row->_i32LocalGrade));
    // Set only once the boss has been found: a panel that closed above keeps 0, and
    // BossArea_BossMap::RenewBossData then leaves it alone.
    Group = row->_i32GroupIndex;
    Local = row->_i32LocalIndex;
    if (isDead) AwaitNext(state.ReturnsAt);
}
void BossAreaCon_BossData::AwaitNext(uint32_t time) {
    // At 0 the panel asks for nothing itself. The request comes from the icon's own countdown, and
    // the new state returns through SetBossData.
    regeneration.Start(*this, time, [this](int64_t left) {
        if (left > 0) return CountDown::Write(_Text_RespawnTime, left, BossBackText(left, BossBack::BelowName));
        WriteText(_Text_RespawnTime, NoneText); // until the map has news of this place
    });
}

// The region where the boss lives, from the book of monsters.
static std::string HomeOf(int npcIndex) {
    const auto& book = TextDataHolder::GetTextData_NPCBookInfo();
    // The book maps the NPC to a page, and the page holds the number of a region whose name is
    // among the story tab's texts. If a link is missing, the line stays empty.
    const int* entry = book.m_dicTextData_NPCBookInfo_Mapping.Find(npcIndex);
    const auto* page = entry ? book.m_dicTextData_NPCBookInfo.Get(*entry) : nullptr;
    const auto* areas = TextDataHolder::GetTextData_QuestInfo().TapInfo.Find(UICon_Quest::StoryTab);
    if (!page || !areas || !areas->Has(page->iNpcBook_Area)) return "";
    return (*areas)[page->iNpcBook_Area] + " " + Words("UI.MonsterBook.Explain.Boss");
}
void BossAreaCon_BossData::SetNpcData(const _TextData_NPCInfo_New& npc, bool isDead) {
    ShowNpcPicture(_Image_BossImage, npc.iNPC_Index, AtlasType::BundleIconAtlas);
    SetGrey(_Image_BossImage, isDead);
    WriteText(_Text_Name, npc.GetNPCName());
    if (_Text_Name) _Text_Name->SetColor(isDead ? Color::Gray : Color::White);
    WriteText(_Text_From, HomeOf(npc.iNPC_Index));
    ListDrops(npc.iNPC_Index, npc.iNPC_DropIndex);
}
void BossAreaCon_BossData::ListDrops(int npcIndex, int dropList) {
    const TextData_DropListInfo& drops = TextDataHolder::GetTextData_DropListInfo();
    // This loop only reports items without a table row; the list shown is built separately below.
    for (const _TextData_DropListInfo* drop : drops.m_dicTextData_DropListInfo.Get(dropList))
        for (const int item : drop->Items())
            if (!TextDataHolder::GetTextData_ItemInfo().Find(item))
                Log::Error("BossAreaCon_BossData _ DropItemIndex Setting Error - NoneItemIndexData - i32NpcIndex : {} "
                           "/ ItemIndex : {}",
                           npcIndex, item);
    List_DropIndex = drops.ItemsOf(dropList);
    // SetListItem reads List_DropIndex by position, so the new list has to be in place before the
    // scroll learns its length.
    _infinitScroll->ScrollListSet(List_DropIndex.Count());
}

void BossAreaCon_BossData::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Item_S>();
    // With 5 drops, rows 0 to 4 are shown and a row 5 is hidden. Rows in range are switched on
    // again explicitly, as they may have been hidden before.
    ShowPart(listItem, row && List_DropIndex.Has(listArr));
    if (!row || !List_DropIndex.Has(listArr)) return;
    row->ListArr = listArr;
    row->itemIcon->SetItemIcon(List_DropIndex[listArr], row->itemIcon->boundType);
}
