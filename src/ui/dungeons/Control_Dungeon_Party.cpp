/*
 * Fills the list of party dungeons with one row for each boss and hands a clicked row to the
 * details panel, which shows that boss. UpdateUI reads the ticket count first, because the rows
 * compare their prices with iHave_Ticket; then it fills the rows and lets the details panel show
 * its current boss again. When the server gathers the party, Gather opens the room for the members
 * and passes the party on to it. While that room is shown, clicks on the rows are ignored.
 */
#include "ui/dungeons/Control_Dungeon_Party.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Dungeons.h"
#include "protocol/TitlesOfLevels.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/dungeons/OpeningHours.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(PartyDungeonBoss, Component,
          FIELDS(text_BossName, text_Need_Ticket, text_CanDay, text_Least_MyungHo, image_BossBG, image_BossImage,
                 image_BossEdge),
          ACTIONS())
COMPONENT(ListItem_PartyDungeon, PartyDungeonBoss, FIELDS(image_MainLine, Image_Select_Box), ACTIONS(ClickBossList))
COMPONENT(Control_Dungeon_Party, UICon,
          FIELDS(Text_Have_Ticket, Image_PartyDungeonTicket, ListItem_PartyDungeons, control_BossInfo,
                 control_CreatePartyDungeon),
          ACTIONS())

// --- The list of bosses

void Control_Dungeon_Party::Open() {
    Object().SetActive(true);
    UpdateUI();
    // The click has to come after UpdateUI, since SetList gives the row the index that
    // ClickBossList passes on. The row can be hidden if the table yields no dungeon; then nothing
    // is chosen here.
    if (IsShown(ListItem_PartyDungeons[0])) ListItem_PartyDungeons[0]->ClickBossList();
}
void Control_Dungeon_Party::UpdateUI() {
    UpdateTicketCount();
    SetList();
    control_BossInfo->BossInfoSet(control_BossInfo->iDungeonIndex, control_BossInfo->iDifficulty);
}
void Control_Dungeon_Party::UpdateTicketCount() {
    constexpr const char* PictureOfTicket = "ITEM03408";
    Image_PartyDungeonTicket->SetSprite(UIManager::instance->GetSprite(PictureOfTicket, AtlasType::BundleIconAtlas));
    const int ticket = TextDataHolder::GetTextData_Define()._i32Party_Dungeon_TicketID;
    // If the item table doesn't have the ticket, iHave_Ticket keeps its former value, which is 0
    // at first, and the text below shows that.
    if (TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Contains(ticket))
        iHave_Ticket = Game().CountToSpend(ticket);
    Text_Have_Ticket->SetText(Words("UI.PartyDungeon.HowManyTicket") + PiecesText(iHave_Ticket));
}
void Control_Dungeon_Party::SetList() {
    List<const _TextData_PartyDungeon*> dungeons;
    // Each dungeon gets one row, filled from its easiest difficulty. A dungeon without an entry
    // for that difficulty is left out of the list.
    for (const auto& [index, difficulties] : TextDataHolder::GetTextData_PartyDungeon().dic_PartyDungeon)
        if (const _TextData_PartyDungeon* easiest = difficulties.Get(Control_BossInfo::Easiest)) dungeons.Add(easiest);
    ShowRows(ListItem_PartyDungeons, dungeons.Count(),
             [&](int i, ListItem_PartyDungeon& row) { SetListItem(row, *dungeons[i]); });
}

void Control_Dungeon_Party::SetListItem(ListItem_PartyDungeon& row, const _TextData_PartyDungeon& dungeon) {
    // The row keeps only the index: ClickBossList uses it to find the boss again, and Gather to
    // see whether a dungeon is listed.
    row.iDungeon_Index = dungeon.iDungeon_Index;
    row.Show(dungeon, iHave_Ticket);
}
void PartyDungeonBoss::Show(const _TextData_PartyDungeon& dungeon, int tickets) {
    UIManager& windows = *UIManager::instance;
    const Ref<PC> me = OwnCharacter();
    image_BossBG->SetSprite(windows.GetSprite(dungeon.strBoss_BG, AtlasType::BundleIconAtlas));
    image_BossImage->SetSprite(windows.GetSprite(dungeon.strBoss_Image, AtlasType::BundleIconAtlas));
    image_BossEdge->SetSprite(windows.GetSprite(dungeon.strBoss_Edge, AtlasType::BundleIconAtlas));
    text_BossName->SetText(dungeon.strBoss_Name);
    // Having exactly the needed number is enough: with a price of 2, 2 tickets pass and 1 doesn't.
    PriceLook::ShowPrice(text_Need_Ticket, PiecesText(dungeon.iNeed_TicketCount), tickets >= dungeon.iNeed_TicketCount);
    text_CanDay->SetText(Control_Dungeon_Party::PartyDungeonUseDow(dungeon));
    text_Least_MyungHo->SetText(GameNames::GetMyungho(dungeon.iLeastMyungHo));
    // Without an own character the title counts as not reached. The test of me must stay in front,
    // because the index is read through it.
    const bool isKnownEnough = me && TitlesOfLevels::Reaches(me->myunghoindex, dungeon.iLeastMyungHo);
    TextColours::PaintNeed(text_Least_MyungHo, isKnownEnough);
}
std::string Control_Dungeon_Party::PartyDungeonUseDow(const _TextData_PartyDungeon& dungeon) {
    if (OpeningHours::IsEveryDay(dungeon.list_PartyDungeon_dow)) return Words("UI.DOW.Everyday");
    std::string days;
    // The names of the days follow each other in the order of the table with nothing between them,
    // and the common ending is added once after the last.
    for (const int day : dungeon.list_PartyDungeon_dow) days += OpeningHours::DayText(day);
    return days + Words("UI.DOW.DayofWeek");
}

void Control_Dungeon_Party::Gather(const SP_PARTY_DUNGEON_SETTING& party) {
    const int index = party.i32PartyDungeonIndex;
    const bool isListed =
        std::ranges::any_of(ListItem_PartyDungeons, [index](const auto& row) { return row->iDungeon_Index == index; });
    const auto* boss = TextDataHolder::GetTextData_PartyDungeon().Find(index, Control_BossInfo::Easiest);
    // The room opens only for a dungeon that has a row here and an entry for the easiest
    // difficulty, and it shows the boss by that entry. The members are passed on in either case,
    // after the room has had its chance to open.
    if (isListed && boss) control_CreatePartyDungeon->Open(*boss, iHave_Ticket);
    control_CreatePartyDungeon->PlayerSetting(party);
}

// The player can't choose another boss while the party gets ready.
void ListItem_PartyDungeon::ClickBossList() {
    // A row holds no reference to its page but looks for it among its parents, so rows must lie
    // below a Control_Dungeon_Party in the scene.
    const auto panel = Object().GetComponentInParent<Control_Dungeon_Party>();
    if (IsShown(panel->control_CreatePartyDungeon)) return;
    // A click starts at the easiest difficulty again, even if the same boss was shown with a
    // harder one.
    panel->control_BossInfo->BossInfoSet(iDungeon_Index, Control_BossInfo::Easiest);
    // Marking goes through all rows, so the row chosen before loses its mark in the same pass.
    for (const Ref<ListItem_PartyDungeon>& row : panel->ListItem_PartyDungeons) row->Mark(row.Get() == this);
}
void ListItem_PartyDungeon::Mark(bool isChosen) {
    TextColours::SetTextColor(isChosen ? enum_TextColor::Yellow : enum_TextColor::White, text_BossName);
    image_MainLine->SetColor(TextColours::GetColorByHexadecimal(isChosen ? TextColours::Bright : "#FFFFFF"));
    ShowPart(Image_Select_Box, isChosen);
}
