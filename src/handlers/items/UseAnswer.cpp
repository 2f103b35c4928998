// The server's answer when the player uses an item, and the effects of the item in the client.
#include "handlers/items/ItemPackets.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Hunting.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/state/OwnState.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/OpenedBox.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "protocol/Healing.h"
#include "protocol/Items.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SelectBoxInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/items/UICon_ConfirmWin_SelectItemBox.h"
#include "world/FieldSounds.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Row = _TextData_ItemInfo_New;

constexpr int Usable = ToInt(enum_Item_EquipType::Consumable);

void PlayAt(const Ref<Character>& character, const std::string& name) {
    Game().GiveEffect(character, name, character->Object().Position());
}

// An effect named in the row replaces the toast; "0" means that the row names none. The return
// stands outside the check for the own character, so while there is no character, an item with an
// effect shows neither. The toast for CharacterPlace comes on top of either one.
void ShowUse(const Row& row, bool isBound) {
    if (row.iItem_Index == KnownItem::CharacterPlace) ToastWords("UI.CHARACTER.SLOT.ADD", true);
    if (row.strItem_Prefab != "0") {
        if (const Ref<PC> own = OwnCharacter()) PlayAt(own, row.strItem_Prefab);
        return;
    }
    const std::string name = GameNames::RankedItem(row.iItem_Index, 0, isBound);
    GameScreen::Toast(GameMain::GetTranslationFile("UI.USE.ITEM.MSG", "<ITEM>", name), true);
}
// Potions and charms have a sound of their own.
void PlayUse(ItemDetailType kind) {
    using enum ItemDetailType;
    if (IsPotion(kind)) Game().SoundEffect("Sound_Item_Use_Potion");
    if (kind == STATGAINER || kind == STATGAINER_Make) Game().SoundEffect("Sound_Item_Use_Charm");
}

// --- What items change in the client, by their kinds

void NoteRecipe(const Row& row, const SP_ItemUse&) {
    Game().CookRecipeFix(row.iSpecialIndex, true);
}
void DrinkForLife(const Row& row, const SP_ItemUse&) {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->UseHpPotion(row.iItem_Index);
}
void DrinkForEnergy(const Row& row, const SP_ItemUse&) {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->UseMpPotion(row.iItem_Index);
}

bool IsForOneDungeon(const Row& row) {
    return TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_SpecialDungeonInfo.Contains(
        row.iSpecialIndex);
}
// Incense for several dungeons names none; SP_Dungeon_Proc tells the time of each.
void ChargeTime(const Row& row, const SP_ItemUse& answer) {
    if (!IsForOneDungeon(row)) return;
    // The field is named for the end of a buff, but here it carries seconds, and in ChargeEntries
    // a number of entries. Neither may be read as a point in time.
    const uint32_t seconds = answer.uBuffEndTimeStamp; // the whole sum
    Game().dic_SD_ChargeRemainT_Sec.Set(row.iSpecialIndex, seconds);
    News::Tell(Refresh::ChargedTime);
}
// Both loops serve only to reach the first floor in the nested maps, whose map name is returned.
// The name is empty if the index is unknown or has no floors.
std::string DungeonOf(const Row& row) {
    const auto* kind = TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfo(row.iSpecialIndex);
    if (kind)
        for (const auto& [index, floors] : *kind)
            for (const auto& [floor, dungeon] : floors) return dungeon->strDungeon_MapName;
    return "";
}
void ChargeEntries(const Row& row, const SP_ItemUse& answer) {
    if (!IsForOneDungeon(row)) return;
    const uint32_t entries = answer.uBuffEndTimeStamp; // the whole sum
    Game().dic_SD_ChargeEnterance_Count.Set(row.iSpecialIndex, entries);
    News::Tell(Refresh::ChargedTime);
    // Shown after the message about the use of the item.
    if (const auto& messages = UIManager::instance->SimpleAlarmManager_)
        messages->TellNews(GameMain::GetTranslationFile("UI.DUNGEON.ENTRY_ADDED", "<DUNGEON>", DungeonOf(row)));
}

// iBuffIndex names this item even if the group check then ends the function. Only a passed check
// leads to the change of overlapping buffs and to AutoOffGroup, which gets the unique number of
// the used item together with its group.
void StartBuff(const Row& row, const SP_ItemUse& answer) {
    const int index = row.iItem_Index;
    Game().iBuffIndex = index;
    if (!Items().OverLapBuffGroupNumCheck(index)) return;
    Items().OverLapBuffIndexChange(index);
    if (const auto bar = OnScreen(&BaseScreenUI::QuickSlotUIContainer_))
        bar->AutoOffGroup(answer.itemInfo.i64unique, row.iOverLabGroupNum);
}
// Apply looks into its map first and so never reaches the GivesBuff branch for this kind. That is
// why the buff has to be started from here.
void StartScrapping(const Row& row, const SP_ItemUse& answer) {
    StartBuff(row, answer);
    if (const auto& settings = Game().autoDecompData) settings->ChooseNothing(); // he sets it up anew
}

void ReadBook(const Row& row, const SP_ItemUse&) {
    const Ref<PC> own = OwnCharacter();
    // For such a book ShowUse has already played the effect named in the row, before Apply was
    // called.
    if (!own || row.strItem_Prefab != "0") return; // such books have an effect of their own
    PlayAt(own, "EFF_Skill_Mysterious_Buff");
    PlaySoundAt(own->Object().Position(), "EFF_Sound_Skill");
}
void ForgetLevels(const Row&, const SP_ItemUse&) {
    HeldSkills::ForgetLevels();
}
void ForgetTraining(const Row&, const SP_ItemUse&) {
    for (const auto& [skill, held] : Game().holdSkill) {
        held->iSkillExp = 0;
        held->iSkillProficiencyLevel = 0;
    }
    // Told after the loop, so that listeners find all held skills at zero and not a half-changed
    // list.
    News::Tell(Refresh::Skills);
}

void OpenPackage(const Row&, const SP_ItemUse&) {
    OwnState<OpenedBox>().At = Clock::RealTime();
}
void NoteDraw(const Row& row, const SP_ItemUse& answer) {
    Game().isaveSummonindex = row.iItem_Index;
    Game().isaveSummonUnique = answer.itemInfo.i64unique;
    Game().bSaveSummonBoundType = answer.itemInfo._i32BoundType != 0;
}

// Kinds that are neither here nor bring a buff change nothing in the client but their number. What the server does with
// each, UseOf says in server/items/Using.cpp.
void Apply(const Row& row, const SP_ItemUse& answer) {
    using enum ItemDetailType;
    // The map is built on the first call and then kept. A kind listed here gets only its own
    // function; GivesBuff is asked only about the rest.
    static const std::map<ItemDetailType, void (*)(const Row&, const SP_ItemUse&)> effects{
        {Recipe, NoteRecipe},        {HEALTHPOTION, DrinkForLife},        {MANAPOTION, DrinkForEnergy},
        {DungeonCharge, ChargeTime}, {DungeonCountCharge, ChargeEntries}, {AutoDecomposition, StartScrapping},
        {Skill_Book, ReadBook},      {SkillReset, ForgetLevels},          {SkillLearnReset, ForgetTraining},
        {Package_Item, OpenPackage}, {Random_Box, OpenPackage},           {SummonBox, NoteDraw},
    };
    const ItemDetailType kind{row.iItem_DetailType};
    const auto found = effects.find(kind);
    if (found != effects.end())
        found->second(row, answer);
    else if (GivesBuff(kind))
        StartBuff(row, answer);
}
} // namespace

void ItemPackets::ReceiveItemUse(const SP_ItemUse& packet) {
    const int index = packet.itemInfo.iIndex;
    const uint64_t unique = packet.itemInfo.i64unique;
    const Row* row = Items().Find(index);
    // A refusal is handled before the inventory and the table are checked, because ItemUse_NewFail
    // needs only the result and the unique number. So it works even for an item that the client
    // can't find.
    if (packet.iResult != 0) return ItemUse_NewFail(packet.iResult, unique);
    const auto held = Game().inventoryItems_New.Get(unique);
    if (!held || !row) return Log::Info("SP_ItemUse Error : 없는 아이템을 지웠다?..");
    if (row->iItem_EquipType != Usable) return Log::Info("SP_ItemUse Error : 사용아이템이 아닌데 사용?..");
    // held->qtx is still the client's count from before the use. For the last piece it is 1 and
    // passes, and the server's count of 0 is stored only by ItemUseProcess.
    if (held->qtx < 1) return Log::Info("SP_ItemUse Error : 개수가 1보다 작다?..");
    ShowUse(*row, held->boundType);
    const auto kind = static_cast<ItemDetailType>(row->iItem_DetailType);
    PlayUse(kind);
    // Elsewhere a charm that is kept for sieges has no effect. So it can't have been used, and the player keeps it.
    if (kind == ItemDetailType::STATGAINER && Items().IsKeptForSiege(index))
        return ToastWords("UI.ITEM.USE.CASTLE_ONLY_ERROR");
    Apply(*row, packet);
    // The server's count replaces the client's instead of one being subtracted, so a difference
    // between the two doesn't last. The failed checks above return before this and leave count and
    // cool-down alone.
    ItemUseProcess(unique, packet.itemInfo._ui32Count);
}

static void ClearShortcuts(uint64_t unique, const Row& row) {
    if (row.IsEquipment())
        Game().QuickSlotDelete(unique);
    else
        QuickSlotUIContainer::QuickSlotEmpty(unique, row.iItem_Index);
}
// NewQtx is the count that remains, not the number used. Nothing happens if the inventory lacks
// the item or the table lacks its row. ItemUsed fires once count and shortcuts are up to date, so
// its listeners meet the state after the use.
void ItemPackets::ItemUseProcess(uint64_t ui64Unique, int NewQtx) {
    GameMain& game = Game();
    const auto held = game.inventoryItems_New.Get(ui64Unique);
    const Row* row = held ? Items().Find(held->index) : nullptr;
    if (!row) return;
    game.SetItemCount(ui64Unique, NewQtx, false);
    // Below 1 rather than exactly 0, because ReceiveSelectItemBoxUse passes a difference that it
    // has worked out itself.
    if (NewQtx < 1) ClearShortcuts(ui64Unique, *row);
    game.ItemCoolRegist(held->index);
    ItemRules::ItemUsed.Fire(held->index);
    Game().UpdateItem();
    News::Tell(Refresh::CoolDowns);
}

void ItemPackets::ItemUse_NewFail(int i32Result, uint64_t ui64Unique) {
    Log::Info("SP_ItemUse Error : 아이템 사용실패..");
    Log::Info("ItemUse_New - 실패 로그 - iResult : {} / 버그 확인용 로그", i32Result);
    // Gone is the one result that changes the inventory here: the client still holds an item that
    // the server no longer has, so it is removed together with its quick slot, without a message
    // to the player.
    if (i32Result != SP_ItemUse::Gone) return TellRefusal(i32Result);
    Game().RemoveItem(ui64Unique);
    Game().QuickSlotDelete(ui64Unique);
}

void ItemPackets::ReceiveItemUseAppear(const SP_ItemUse_Appear& packet) {
    const Ref<Character> character = FindCharacter(packet.uFieldUnique);
    const Row* row = Items().Find(packet.iItemID);
    if (character && row && row->iItem_EquipType == Usable && row->strItem_Prefab != "0")
        PlayAt(character, row->strItem_Prefab);
}

// How many pieces of the item are in one box.
static int CountInBox(int box, int item) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(box);
    const auto* choices =
        row ? TextDataHolder::GetTextData_SelectBoxInfo().m_dicTextData_SelectBoxInfo.Get(row->iSpecialIndex) : nullptr;
    // The position of the item among the choices is also the position of its number of pieces.
    // Without a row, choices or a match the result is 1, which leaves the product in
    // ReceiveSelectItemBoxUse unchanged.
    const int place = choices ? choices->_List_i32_ItemIndex.IndexOf(item) : -1;
    return place < 0 ? 1 : choices->PiecesOf(place);
}

void ItemPackets::ReceiveSelectItemBoxUse(const SP_SelectItemBoxUse& packet) {
    // The answer is matched with its box through usedBox, so that must still name the box of this
    // request.
    const uint64_t unique = Game().networkMain->usedBox;
    const auto box = Game().inventoryItems_New.Get(unique); // null if the box is already used up
    const int item = packet._i32SelectItemIndex, count = packet._i32ItemCount;
    // count is a number of boxes. With 3 boxes of 5 pieces each, the window is told 15, while a
    // stack of 10 boxes goes down to 7 below. The window gets refusals too, so this call comes
    // before the check of the result.
    UICon_ConfirmWin_SelectItemBox::ResultProcess(packet.iResult, item, packet._i32BoundType != 0,
                                                  count * (box ? CountInBox(box->index, item) : 1));
    if (packet.iResult != 0) return ItemUse_NewFail(packet.iResult, unique);
    if (box) ItemUseProcess(unique, box->qtx - count);
}

static const Receives<&ItemPackets::ReceiveItemUse, &ItemPackets::ReceiveItemUseAppear,
                      &ItemPackets::ReceiveSelectItemBoxUse>
    useAnswerMessages;
