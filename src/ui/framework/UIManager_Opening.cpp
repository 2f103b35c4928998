// How UIOpen opens each kind of window: the one place to look for it, and where a new kind is added. Only a window that
// is always opened with data of its callers (Launch.h) has no line here.
#include "ui/framework/UIManager.h"

#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "ui/castles/Control_Successive_Reward.h"
#include "ui/castles/siege/UICon_QuickCastle.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/growth/training/UICon_Training_Enter.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/make/UICon_Make.h"
#include "ui/npc/UICon_Recovery.h"
#include "ui/shops/UICon_CashShop.h"
#include "ui/shops/UICon_Store.h"
#include "ui/storage/UICon_Storage.h"

namespace {
// Since this casts to a reference, a window whose class isn't the expected one throws
// std::bad_cast instead of giving null. _UIOpen calls OpenKind inside Guarded.
template <typename Window>
Window& As(UICon& window) {
    return dynamic_cast<Window&>(window);
}
} // namespace

// _UIOpen calls this once UISet is done and the window is found. A freshly made window is still
// inactive then, so each case has to show it or ask for whatever will. It also runs for a window
// that was loaded long ago and may be open already, which is why some cases look at the window's
// present state.
void UIManager::OpenKind(UICon& window, enum_UICon kind, uint64_t unique, int index) {
    using Kind = enum_UICon;
    switch (kind) {
    // --- Opened with the index or unique that says what they are about; each Open tells what that number is
    case Kind::UICon_Confirm_Successive_Reward: return As<Control_Successive_Reward>(window).Open(index);
    case Kind::UICon_Make: return As<UICon_Make>(window).OpenFor(index);
    case Kind::UICon_QuickCastle: return As<UICon_QuickCastle>(window).Open(index);
    case Kind::UICon_Recovery: return As<UICon_Recovery>(window).Open(index);
    case Kind::UICon_Storage: return As<UICon_Storage>(window).Open(index);
    // The unique is cut to 32 bits here. UIOpen_Store has already refused larger ones, so nothing
    // is lost on that way.
    case Kind::UICon_Store: return As<UICon_Store>(window).Open(index, static_cast<uint32_t>(unique));
    case Kind::UICon_Training_Enter: return As<UICon_Training_Enter>(window).Open(index);
    case Kind::UICon_Upgrade: return As<UICon_Upgrade>(window).Open(unique);

    // --- Opened by the server's answer, which is only asked for here
    case Kind::UICon_Alchemy: return Game().networkMain->SendAlchemyItem(JarAction::Look, 0, {});
    case Kind::UICon_CashShop: return As<UICon_CashShop>(window).Server_Open();
    case Kind::UICon_Clone: return Game().networkMain->GetCloneInfo(true);
    case Kind::UICon_Fortune: {
        // The request names the first preset. While the list is empty it sends 0, as there is no
        // first element to read.
        const auto& presets = Game().List_FortunePreset_Number;
        return Game().networkMain->SendFortune(FortuneAction::Look, presets.Empty() ? 0 : presets[0], 0, 0, 0);
    }

    // --- Opened together with something else
    case Kind::UICon_Chat: window.Open(); return UIClose(Kind::UICon_Friend);
    // Chat and friends exclude each other: whichever is asked for is opened first, and then the
    // other is closed.
    case Kind::UICon_Friend: window.Open(); return UIClose(Kind::UICon_Chat);
    case Kind::UICon_Inven: return As<UICon_Inven>(window).OpenOrClose();
    // OpenUI is set first, so that whatever Open runs already finds the quest window in it.
    case Kind::UICon_Quest: OpenUI = kind; return window.Open();
    case Kind::UICon_QuickClone:
        // Asking for this window again while it is active closes it. Otherwise the main menu's
        // click is carried out before the window opens.
        if (window.Object().ActiveSelf()) return window.Close();
        BaseScreenUI_->Click_MainMenu();
        return window.Open();

    // --- Those that can be opened without being told anything
    case Kind::UICon_AllGoods:
    case Kind::UICon_AnarchyRanking:
    case Kind::UICon_AutoQUest_Notify:
    case Kind::UICon_Awakening:
    case Kind::UICon_Book_Item:
    case Kind::UICon_Book_NPC:
    case Kind::UICon_Book_Record:
    case Kind::UICon_BossArea_Develop:
    case Kind::UICon_Buff:
    case Kind::UICon_Camp:
    case Kind::UICon_Castle:
    case Kind::UICon_Charinfo:
    case Kind::UICon_Confirm_AutoDecomposition:
    case Kind::UICon_Confirm_BossAppearMsg:
    case Kind::UICon_Confirm_CashStorePopup:
    case Kind::UICon_Confirm_CastleEnd:
    case Kind::UICon_Confirm_CastleMsg:
    case Kind::UICon_Confirm_GetheringGage:
    case Kind::UICon_Confirm_ItemQtx:
    case Kind::UICon_Confirm_MapNameEdit:
    case Kind::UICon_Confirm_MultiOption:
    case Kind::UICon_Confirm_OptionTrade:
    case Kind::UICon_Confirm_RoundMsg:
    case Kind::UICon_Confirm_TradeList:
    case Kind::UICon_ConfirmWin_CheckTyping:
    case Kind::UICon_ConfirmWin_Low_3st_JobSelect:
    case Kind::UICon_ConfirmWin_SelectJob:
    case Kind::UICon_ConfirmWin_SelectPartisan:
    case Kind::UICon_ConfirmWin_ToolTip:
    case Kind::UICon_Control_Coop_FieldBoss:
    case Kind::UICon_CS_GyeongMaek:
    case Kind::UICon_Death:
    case Kind::UICon_Death_PartyDungeon:
    case Kind::UICon_Dungeon:
    case Kind::UICon_EightStone:
    case Kind::UICon_Emblem:
    case Kind::UICon_EquipMent:
    case Kind::UICon_Event:
    case Kind::UICon_Exchange:
    case Kind::UICon_Gacha:
    case Kind::UICon_Gem:
    case Kind::UICon_GuideQuest:
    case Kind::UICon_GyeongMaek:
    case Kind::UICon_JobChange:
    case Kind::UICon_KeySetting:
    case Kind::UICon_Mail:
    case Kind::UICon_Mapae:
    case Kind::UICon_MapSave:
    case Kind::UICon_Meditation:
    case Kind::UICon_MiniInven:
    case Kind::UICon_Mission:
    case Kind::UICon_Mugong:
    case Kind::UICon_Mugong_New:
    case Kind::UICon_Munpa:
    case Kind::UICon_New_ItemBook:
    case Kind::UICon_NPCTalk_Container:
    case Kind::UICon_PVPBook:
    case Kind::UICon_Ranking:
    case Kind::UICon_Relics:
    case Kind::UICon_Request:
    case Kind::UICon_Restore:
    case Kind::UICon_SeasonPass:
    case Kind::UICon_Setting:
    case Kind::UICon_Siege:
    case Kind::UICon_Skill:
    case Kind::UICon_SkillUpgrade:
    case Kind::UICon_SlotAdd:
    case Kind::UICon_SoulFire:
    case Kind::UICon_Suho:
    case Kind::UICon_Tax:
    case Kind::UICon_Training_List:
    case Kind::UICon_TranscendenceItem:
    case Kind::UICon_Transform:
    case Kind::UICon_WorldMap:
    // All kinds in this list end here, and their unique and index are ignored. A kind that needs
    // either number must have its own case above, or the number is silently dropped.
    case Kind::UICon_ZodiacStone: return window.Open();

    // The others are only loaded, as they would show nothing yet. Whoever wanted this one has given a function that
    // opens it.
    default:
        // The waiting functions are still in their list at this point, because _UIOpen takes them
        // out only after OpenKind has returned. An empty list therefore means that nobody will
        // open the window.
        if (const auto* waiting = _dic__Delegate_AfterUIOpen.Find(kind); !waiting || waiting->Empty())
            Log::Warning("{} is loaded, but nothing opens it: it has no line in UIManager::OpenKind", EnumName(kind));
    }
}

// An empty function is left out: _UIOpen would otherwise call it, and OpenKind would count it as
// somebody waiting. A function added here stays until the next opening of that kind, which calls
// it once and removes it.
void UIManager::UIOpen_AddEvent(enum_UICon uicon, Delegate_AfterUIOpen Dele_AfterUIOpen) {
    if (Dele_AfterUIOpen) _dic__Delegate_AfterUIOpen.Ensure(uicon).Add(std::move(Dele_AfterUIOpen));
}
// The function is added before the routine starts, so it is in the list by the time the routine
// looks there. The list belongs to the kind and not to the request: if two requests wait for the
// same window, the first routine to get that far calls the functions of both.
void UIManager::UIOpen(enum_UICon uicon, Delegate_AfterUIOpen Dele_AfterUIOpen) {
    UIOpen_AddEvent(uicon, std::move(Dele_AfterUIOpen));
    Start(_UIOpen(uicon, 0, 0));
}
// The index reaches only those kinds whose case in OpenKind passes it on.
void UIManager::UIOpen(enum_UICon uicon, int index) {
    Start(_UIOpen(uicon, 0, index));
}
void UIManager::UIOpen_Store(uint64_t unique, int index) {
    // OpenKind hands the store's number on as 32 bits. Without this check 4294967296 would become
    // 0 and ask for another store; 4294967295 is the largest that passes.
    if (unique > std::numeric_limits<uint32_t>::max())
        Log::Error("There is no store {}", unique);
    else
        Start(_UIOpen(enum_UICon::UICon_Store, unique, index));
}
void UIManager::UIOpen_Storage(int index) {
    Start(_UIOpen(enum_UICon::UICon_Storage, 0, index));
}
// Here the unique keeps all its 64 bits up to UICon_Upgrade::Open, so it needs no check of its
// range like the one for stores.
void UIManager::UIOpen_Upgrade(uint64_t unique) {
    Start(_UIOpen(enum_UICon::UICon_Upgrade, unique, 0));
}
void UIManager::UIOpen_Recovery(int index) {
    Start(_UIOpen(enum_UICon::UICon_Recovery, 0, index));
}
// Both zeros are mere fillers, since OpenKind opens this kind without any number.
void UIManager::UIOpen_AutoQuest_Notify() {
    Start(_UIOpen(enum_UICon::UICon_AutoQUest_Notify, 0, 0));
}
