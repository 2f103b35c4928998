// The player uses an item: this checks whether he may use it now, asks what must be asked first, and sends the request.
// Each question remembers its item, since another item may be used while the question is open.
#include "requests/ItemRequests.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/QuestRecords.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Healing.h"
#include "protocol/Items.h"
#include "protocol/KnownNumbers.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "tables/quests/TextData_Request.h"
#include "tables/world/TextData_WarpInfo.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Row = _TextData_ItemInfo_New;

struct Use {
    const Row& Item;
    uint64_t Unique;
    bool IsBound;
    int Count;
    bool IsAutomatic = false; // the player hasn't pressed anything, so the input isn't locked
};
Use ByHand(Use use) { // for what the player has agreed to
    use.IsAutomatic = false;
    return use;
}

std::string UseQuestion(const std::string& itemName) {
    return GameMain::GetTranslationFile("UI.USE.ITEM.CONFIRM", "<ITEM>", itemName);
}

// warp: for a charm, the place to which it leads.
void SendUse(const Use& use, int warp = 0) {
    CP_ItemUse packet;
    packet.ItemIndex = use.Item.iItem_Index;
    packet.u64ItemUnique = use.Unique;
    packet.ItemCount = use.Count;
    packet.padding = warp;
    constexpr std::string_view line = "CM_ITEM_USE : {} / {} / {}";
    if (use.IsAutomatic) // awaited, so that its answer isn't taken for that of an item which the player uses meanwhile
        Requests::SendAwaited(packet, line, use.Item.iItem_Index, use.Unique, warp);
    else
        Requests::Send(packet, UILock::ItemUse, line, use.Item.iItem_Index, use.Unique, warp);
}

// True when the item can't be used again yet, which the player is then told.
bool TellIfCooling(int index) {
    if (Game().ItemCoolCheck(index)) return false;
    bool has = false;
    const std::string text = GameMain::GetTranslationFile("SYSTEM.ERROR.CoolTime", has);
    GameScreen::Toast(has ? text : "CoolTime Message");
    return true;
}

bool Holds(uint64_t unique, int count) {
    const auto held = Game().inventoryItems_New.Get(unique);
    return held && held->qtx >= count;
}

// --- Using it

// The warp to which a charm leads; 0 when it can't be used here, which the player is then told.
int WarpOfCharm(int special) {
    const TextData_WarpInfo& table = TextDataHolder::GetTextData_WarpInfo();
    int warp = special;
    if (special == 0) {
        const auto* places = table.m_dic_Scene_WarpList_ForRandom.Find(Game().MyMapIndex);
        if (!places || places->Empty()) {
            ToastWords("UI.CURRENT.LOCATION.ERROR.MSG");
            return 0;
        }
        warp = (*places)[Random::Range(0, places->Count())]->iWarp_Index;
    }
    if (!table.m_dicTextData_WarpInfo.Contains(warp)) {
        ToastWords("SYSTEM.CURRENT.ERROR");
        Log::Error("NetworkMain -ItemUse Error - Teleport_Charm_  _Info.iSpecialIndex : {} / i32TryWarpinfo : {} / "
                   "Count{}",
                   special, warp, table.All_List_Can_WarpRandom.Count());
        return 0;
    }
    return Game().MayWarp(warp) ? warp : 0;
}

void UseDirectly(const Use& use) {
    const int index = use.Item.iItem_Index;
    if (TellIfCooling(index)) return;
    int warp = 0;
    if (use.Item.iItem_DetailType == ToInt(ItemDetailType::Teleport_Charm)) {
        warp = WarpOfCharm(use.Item.iSpecialIndex);
        if (warp == 0) return;
    }
    if (use.Item.iItem_DetailType == ToInt(ItemDetailType::STATGAINER)) {
        NetworkMain& server = *Game().networkMain;
        if (server.IsRaisingStats()) return;
        server.SetRaisingStats(true);
        return Requests::Ask(
            server, [&] { SendUse(use, warp); }, [&server](RequestEnd) { server.SetRaisingStats(false); });
    }
    SendUse(use, warp);
}

// Every question before an item is used. Until the player agrees, it can be gone, or have to rest.
void AskAndUse(const Use& use, const std::string& text, const std::string& title = "") {
    const auto agreed = [use = ByHand(use)] {
        if (Holds(use.Unique, use.Count)) UseDirectly(use);
    };
    GameScreen::Ask(text, agreed, title);
}

// --- Kinds of items with questions or checks of their own

void LearnSkill(const Use& use) {
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    const int index = use.Item.iSpecialIndex;
    const _TextData_SKillInfo_New* skill = skills.GetBasicSkillData(index);
    if (!skill) return;
    if (Game().holdSkill.Contains(index)) {
        ToastWords("SYSTEM.MUGONG.ERROR.MSG.6");
        return GameScreen::EndTutorialStep();
    }
    if (!skills.IsCanLearn(index))
        return GameScreen::Toast(
            GameMain::GetTranslationFile("UI.SKILLINFO.MSG.1", "<JOB_NAME>", Game().GetJobName_Bit(skill->iSkill_Job)));
    std::string text = UseQuestion(TextColours::InColourOfRank(skill->iSkill_Grade, use.Item.GetName(use.IsBound)));
    if (skill->_SkillDetailType == SkillType_New::Tranning) text += Words("UI.TRANING.SKILL.REMOVE");
    AskAndUse({use.Item, use.Unique, use.IsBound, 1}, text);
}

void LearnRecipe(const Use& use) {
    const int recipe = TextDataHolder::GetTextData_CookRecipeInfo().RecipeFor(use.Item.iSpecialIndex);
    if (Game().cookRecipeList.Get(recipe)) return ToastWords("SYSTEM.RECIPE.ERROR.MSG");
    AskAndUse({use.Item, use.Unique, use.IsBound, 1}, UseQuestion(use.Item.NameInText(use.IsBound)));
}

// The item whose running buff ends when this one is used: one of the same group, or a better one of the same kind. 0:
// none.
int ReplacedBy(const Row& item) {
    const int index = item.iItem_Index;
    return Items().OverLapBuffGroupNumCheck(index) ? Items().OverLapBuffGroupNumber(index) : Items().BetterBuff(index);
}

// The item's name, with the word for the stat that it raises in colour.
std::string TypeSetting(int index) {
    const Row* row = Items().m_dicTextData_ItemInfo_New.Get(index);
    if (!row) return "";
    struct Word {
        const char *Seen, *Replaced, *Colored; // the first two keys have the same text: the word as names write it
    };
    static constexpr Word words[] = {
        {"UIManager.TypeSetting.6925.26", "UIManager.TypeSetting.6928.31", "Color.Fame"},
        {"UIManager.TypeSetting.6930.31", "UIManager.TypeSetting.6933.31", "Color.AddHim"},
        {"UIManager.TypeSetting.6935.31", "UIManager.TypeSetting.6938.31", "Color.AddCon"},
        {"UIManager.TypeSetting.6940.31", "UIManager.TypeSetting.6943.31", "Color.AddMin"},
        {"UIManager.TypeSetting.6945.31", "UIManager.TypeSetting.6948.31", "Color.JobLevel"}};
    std::string name = row->GetName(false);
    for (const Word& word : words)
        if (Contains(name, GameMain::GetAutoTranslate(word.Seen)))
            return ReplaceAll(name, GameMain::GetAutoTranslate(word.Replaced), Words(word.Colored));
    return name;
}
std::string ReplaceQuestion(int running, int index) {
    return TextData_ItemInfo::GetUI_ItemInfo("UI.ConFirm.ShortOverHigh", TypeSetting(running), TypeSetting(index));
}

// What to tell the player about a request that he has taken before.
std::string StateOfRequest(const RequestData& taken) {
    if (taken._bClear) return Words(taken._bReward ? "UI.MISSION.ERROR.MSG.2" : "UI.MISSION.ERROR.MSG.5");
    return Words(taken._bProgress ? "UI.MISSION.ERROR.MSG.3" : "UI.MISSION.ERROR.MSG.4");
}
void StartRequest(const Use& use) {
    const int index = use.Item.iItem_Index, special = use.Item.iSpecialIndex;
    const std::string title = Words("UI.SIGNUP.MISSION");
    const _TextData_Request* request = TextDataHolder::GetTextData_Request().m_dicTextData_Request.Get(special);
    if (!request)
        return GameScreen::Refuse(Words("SYSTEM.ERROR.Null") + std::to_string(index) + "_" + std::to_string(special),
                                  {}, title);
    if (const auto registered = Game().dic_RegistRequestData.Get(special))
        return GameScreen::Refuse(StateOfRequest(*registered), {}, title);
    AskAndUse(use, request->_StrTitle + Words("UI.MISSION.START.CONFIRM"), title);
}

// Whether the player can use this kind of item now. If not, he is told why; but not while he is helpless and hasn't
// pressed anything.
bool MayUse(const Use& use) {
    GameMain& game = Game();
    const Row& item = use.Item;
    const int index = item.iItem_Index;
    if (game.bInvisibleMode || !game.CheckItemUseLevel(index)) return false;
    if (item.iItem_Job != Row::AllOlderJobs && !game.CheckItemJob_New(index)) return false;
    const char* refusal = nullptr;
    const Ref<PC> own = OwnCharacter();
    const bool isPotion = IsPotion(static_cast<ItemDetailType>(item.iItem_DetailType));
    if (game.playerControl->IsStun() || (isPotion && own && own->StatesAgainstPotions() != 0))
        refusal = "UI.ITEM.USE.ERROR.MSG";
    else if (Items().IsKeptForSiege(index))
        refusal = "UI.ITEM.USE.CASTLE_ONLY_ERROR";
    if (refusal && !use.IsAutomatic) ToastWords(refusal);
    return !refusal;
}
} // namespace

// choice: what the player has chosen from a box.
static void TryToUse(const Use& use, int choice) {
    using enum ItemDetailType;
    const int index = use.Item.iItem_Index;
    const auto kind = static_cast<ItemDetailType>(use.Item.iItem_DetailType);
    if (!MayUse(use) || !Holds(use.Unique, use.Count) || !Game().CheckQuestItemUse(index)) return;
    const bool isShopTicket = index == KnownItem::ShopReturnTicket;
    const bool isReturnTicket = isShopTicket || index == KnownItem::ReturnTicket;
    // The player then chooses what to bring back, and pays with the ticket there.
    if (isReturnTicket && GameScreen::OfferLostEquipment(isShopTicket)) return;

    if (use.Item.IsBuffItem()) {
        if (Items().OverLapIndexCheckBuff(index))
            return GameScreen::Refuse(TextData_ItemInfo::GetUI_ItemInfo("UI.ConFirm.ShortOverLap", "", ""));
        if (const int running = ReplacedBy(use.Item)) return AskAndUse(use, ReplaceQuestion(running, index));
    }
    switch (kind) {
    case Skill_Book: return LearnSkill(use);
    case Recipe: return LearnRecipe(use);
    case Transform_Confirmation:
    case Suho_Confirmation:
    case Eightstone_Confirmation: return AskAndUse(use, UseQuestion(use.Item.NameInText(use.IsBound)));
    case StatReset: return AskAndUse(use, Words("Text_StatResetMsg_0"));
    case SelectBox: return Game().networkMain->SendItemSelectBox_New(index, use.Unique, use.Count, choice);
    case Request_Scroll: return StartRequest(use);
    case Special_Charm: return GameScreen::Open(enum_UICon::UICon_MapSave);
    default: break;
    }
    const bool isAskedAbout =
        index == KnownItem::CharacterPlace || use.Item.Get_ETCOption_Value(enum_Item_ETC_Option::Need_Comfirm) != 0;
    if (isAskedAbout) return AskAndUse(use, UseQuestion(use.Item.NameInText(use.IsBound)));
    UseDirectly(use);
}

void ItemRequests::SendItemUse_New(int index, uint64_t unique, bool boundType, int count, int i32SelectCount) {
    if (const Row* row = Items().Find(index)) TryToUse({*row, unique, boundType, count}, i32SelectCount);
}

void ItemRequests::UseAutomatically(const ItemLiveData_New& item) {
    const Row* row = Items().Find(item.index);
    if (!row) return;
    TryToUse({.Item = *row, .Unique = item.unique, .IsBound = item.boundType, .Count = 1, .IsAutomatic = true}, 0);
}

void ItemRequests::SendItemSelectBox_New(int index, uint64_t unique, int count, int SelectedItemIndex) {
    GameMain& game = Game();
    if (!Items().Find(index) || !Items().Find(SelectedItemIndex)) return;
    // Other items for AllOlderJobs are for everybody. A box isn't: what lies in it is for the classes that it names.
    if (!game.CheckItemUseLevel(index) || !game.CheckItemJob_New(index)) return;
    if (game.playerControl->IsStun()) return ToastWords("NetworkProcess.SendItemSelectBox_New.622.73");
    if (!Holds(unique, count) || TellIfCooling(index)) return;
    CP_SelectItemBoxUse packet;
    packet._i32SelectItemIndex = SelectedItemIndex;
    packet._i32ItemCount = count;
    packet._ui64ItemUnique = unique;
    usedBox = unique;
    Log::Info("CP_SelectItemBoxUse : {} / {} / {}", index, unique, SelectedItemIndex);
    Requests::Send(packet, UILock::ItemUse);
}

bool ItemRequests::IsRaisingStats() const {
    return Clock::GameTime() < nextItemUseTime;
}

void ItemRequests::SetRaisingStats(bool on) {
    constexpr float Longest = 5; // seconds, so that a missing answer doesn't lock the player out
    nextItemUseTime = on ? Clock::GameTime() + Longest : 0;
}
