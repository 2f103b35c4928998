// What the slots of the bar show, and how the player puts something into them.
#include "ui/hud/QuickSlotUIContainer.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "game/rules/EffectKinds.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/ToolTip.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotBtn.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/settings/BaseScreenKeyGuide.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "world/PC.h"
#include "world/auto/AutoManager.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// Draws the stored contents of the shortcuts and turns presses on slots into requests or uses.
// SetSlot clears every slot, then hands each key of the game state to SetEachSlot_New, which
// empties the slot, shows a skill or an item, or asks for the next stack. ClickSlot tries the
// release, the chosen item and the chosen skill in this order, and uses what the slot holds if
// none of them took the press. Laying something only sends a request; RegistResult handles the
// answer. The choice lives in iInvenSelectedUnique and iSkillSelectedIndex, and setting one clears
// the other.
COMPONENT(QuickSlotUIContainer, Component, FIELDS(Page_01, QuickSlotUIContainer_Left, QuickSlotUIContainer_Right),
          ACTIONS())

namespace {
using Request = CP_QuickSlot_Type;

// To delete an item, index and unique are both 0 and the slot number alone says what is meant.
// Deleting a skill still carries its index.
void Send(int index, int slot, uint64_t unique, Request type) {
    Game().networkMain->SendRegistQuickSlot(index, slot, unique, static_cast<int>(type));
}
} // namespace

// The variable is only there so that its initialiser registers the handler. The handler looks the
// bar up at each call, so it keeps no pointer to one that is gone.
static const bool commonBarFollows = News::Hears(Refresh::CoolDowns, [] {
    if (const auto bar = OnScreen(&BaseScreenUI::QuickSlotUIContainer_)) bar->SetCool();
});

// The slots lie on several pages; the list has them in the order of their numbers.
void QuickSlotUIContainer::Created() {
    if (!QuickSlotBtn.Empty()) return;
    QuickSlotBtn = Object().GetComponentsInChildren<::QuickSlotBtn>(true);
    // From here on the place in the list is the key, and SlotInit writes it back into SlotNum. The
    // numbers in the layout must therefore run from 0 without gaps: with 0, 1, 3 the last slot
    // would become 2.
    std::ranges::stable_sort(QuickSlotBtn, {}, [](const Ref<::QuickSlotBtn>& slot) { return slot->SlotNum; });
}

void QuickSlotUIContainer::Started() {
    // The player counts from 1: slot 0 reads "1".
    for (int i = 0; i < QuickSlotBtn.Count(); ++i)
        if (QuickSlotBtn[i]->Text_Order) QuickSlotBtn[i]->Text_Order->SetText(ToText(i + 1));
    NumberPlaces(!BaseScreenKeyGuide::GetKeyGuideEnable());
    // The handlers capture the half by value because they outlive the loop. They ignore the page
    // number they are given, since the scroller is asked for its current page.
    for (const Ref<PageScroller>& half : {QuickSlotUIContainer_Left, QuickSlotUIContainer_Right}) {
        if (!half) continue;
        half->OnPageChanged.Add([this, half](int) { ChangePage(half); });
        half->OnChangeEnded.Add([this, half](int) { ChangePageEnd(half); });
    }
}

void QuickSlotUIContainer::NumberPlaces(bool on) {
    for (const Ref<::QuickSlotBtn>& slot : QuickSlotBtn) ShowPart(slot->Text_Order, on);
}

// --- What the slots show

void QuickSlotUIContainer::SetSlot() {
    // SlotInit has to come first: the loop only reaches slots that have an entry, and the others
    // would keep their old picture. SetCool comes last because the waits are looked up by the
    // SkillIndex and ItemUnique that Hold writes.
    SlotInit();
    for (int key : Game().quickSlotItem.Keys()) SetEachSlot_New(key);
    SetCool();
}

void QuickSlotUIContainer::SlotInit() {
    for (int i = 0; i < QuickSlotBtn.Count(); ++i) {
        ::QuickSlotBtn& slot = *QuickSlotBtn[i];
        if (slot.ItemIcon) slot.ItemIcon->Init();
        slot.SlotNum = i;
    }
    // The bar can be redrawn while the player still has something chosen, so the marks follow the
    // choice instead of being switched off.
    MarkTargets(IsRegisting());
}

void QuickSlotUIContainer::MarkTargets(bool on) {
    for (const Ref<::QuickSlotBtn>& slot : QuickSlotBtn) ShowPart(slot->Image_Eff, on);
}

// When a stack is used up, its slot gets the next stack of the same item. Null if it isn't, or if there is none.
static std::shared_ptr<ItemLiveData_New> NextStackFor(const QuickSlot_Info& info) {
    // For example, a slot holds unique 70 of item 5. While 70 is in the bag the answer is null;
    // once it is gone, another stack of item 5, say 71, is returned.
    if (info.iIndex == 0 || Game().inventoryItems_New.Contains(info.dwItem_Unique)) return nullptr;
    return Game().FindInvenItemIndex(info.iIndex);
}

void QuickSlotUIContainer::SetEachSlot_New(int key) {
    const std::shared_ptr<QuickSlot_Info> info = Game().quickSlotItem.Get(key);
    // The game state may have a key for which the layout has no slot.
    if (!info || !QuickSlotBtn.Has(key)) return;
    if (info->iType == SlotContent::Nothing) return QuickSlotBtn[key]->QuickSlotInit();
    if (info->iType == SlotContent::Skill) return ShowSkill(key, *info);
    // An item entry without a unique isn't drawn, so within SetSlot the slot stays as SlotInit
    // left it.
    if (info->iType != SlotContent::Item || info->dwItem_Unique == 0) return;
    if (const std::shared_ptr<ItemLiveData_New> next = NextStackFor(*info))
        GoOnWith(*next, info->iIndex); // the slot stays empty until the answer shows all of them anew
    else
        ShowItem(key, *info);
}

void QuickSlotUIContainer::GoOnWith(const ItemLiveData_New& next, int usedUp) {
    const std::pair wanted(next.unique, usedUp);
    // Two slots with the same used-up item, or a second redraw before the answer, lead to the same
    // pair. insert then reports false, and the server is asked once. The pair is erased however
    // the request ended, so a later redraw can ask again.
    if (!asked.insert(wanted).second) return;
    Requests::Ask(
        *this, [&] { Game().networkMain->QuickSlotCheck(next.unique, usedUp); },
        [this, wanted](RequestEnd) { asked.erase(wanted); });
}

// Prepares the slot for the icon of an item or a skill. isThere: the player has it; otherwise the icon is darkened.
static void Hold(QuickSlotBtn& slot, uint64_t item, int skill, bool isThere) {
    // Both are written each time, with 0 for the one that doesn't apply, so nothing of the former
    // content remains. Use, ClickSlot_Skill and AutoOffGroup read them from the slot rather than
    // from the game state.
    slot.ItemUnique = item;
    slot.SkillIndex = skill;
    ShowPart(slot.Image_Empty, !isThere);
    ShowPart(slot.ItemIcon, true);
    ShowPart(slot.Sign_Free, false);
}
void QuickSlotUIContainer::ShowItem(int key, const QuickSlot_Info& info) {
    ::QuickSlotBtn& slot = *QuickSlotBtn[key];
    const std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(info.dwItem_Unique);
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(info.iIndex);
    // Type, group and expiry all come from the row, so without one the slot isn't touched.
    if (!row) return;
    if (!item) {
        Log::Info("_Data에 값이 존재하지 않습니다.");
        // Equipment disappears from the slot; an item that was used up stays there, marked as empty.
        if (row->IsEquipment()) return;
    }
    Hold(slot, info.dwItem_Unique, 0, item != nullptr);
    // These two are kept for automatic use: AllBuffAutoStart compares the type, AutoOffGroup the
    // group.
    slot.SlotType = row->iItem_DetailType;
    slot.iGroupNumber = row->iOverLabGroupNum;
    if (item)
        slot.ItemIcon->SetItemIcon(item, enum_ItemIcon_Type::Quickslot);
    else
        slot.ItemIcon->SetItemIcon(info.iIndex);
    // The rank belongs to the single item, not to its row in the table. A stack that is used up
    // has none any more and gets 1.
    slot.ItemIcon->SetGradeBg(item ? item->GetCustumItemRank() : 1);
    ShowAuto(slot, row->iItem_AutoQuickSlot != 0, info.iAutoUse != 0);
    if (row->Expires()) {
        ShowPart(slot._Text_RemainTime, true);
        slot.StartRemainTimeUpdate();
    }
}

void QuickSlotUIContainer::ShowSkill(int key, const QuickSlot_Info& info) {
    ::QuickSlotBtn& slot = *QuickSlotBtn[key];
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    const std::shared_ptr<SkillData> held = Game().holdSkill.Get(info.iIndex);
    // Level 1 is asked for because a skill that isn't learned has no level of its own, yet its row
    // must tell whether it belongs to an awakening.
    const _TextData_SKillInfo_New* first = skills.GetBasicSkillData(info.iIndex, 1);
    const bool isKnown = skills.m_dicTextData_SKillInfo_New.Contains(info.iIndex);
    // Skills of an awakening keep their slot while they aren't learned.
    if (!isKnown || (!held && !(first && first->IsAwakening()))) return slot.QuickSlotInit();
    // A missing level is only logged; the slot is still drawn.
    if (held && !skills.GetBasicSkillData(info.iIndex, held->iSkillLevel))
        Log::Info("The table lacks level {} of the skill {}, which is in slot {}", held->iSkillLevel, info.iIndex, key);
    Hold(slot, 0, info.iIndex, held != nullptr);
    slot.ItemIcon->SetSkill(info.iIndex, held ? held->iSkillLevel : 0);
    if (!held) slot.ItemIcon->SetGradeBg(1);
    ShowAuto(slot, skills.IsCanAutoUse_In_QuickSlot(info.iIndex), info.iAutoUse != 0);
}

// The caller draws the icon, since items and skills do it differently. The grade is set after
// that, so it ends up as 1 whatever the caller has drawn.
void QuickSlotUIContainer::ShowEmpty(int key, const std::function<void(ItemIcon_New& icon)>& show) {
    if (!QuickSlotBtn.Has(key)) return;
    ::QuickSlotBtn& slot = *QuickSlotBtn[key];
    if (slot.ItemIcon) {
        show(*slot.ItemIcon);
        slot.ItemIcon->SetGradeBg(1);
    }
    ShowPart(slot.Image_Empty, true);
}

void QuickSlotUIContainer::QuickSlotEmpty(uint64_t unique, int itemID) {
    const auto bar = OnScreen(&BaseScreenUI::QuickSlotUIContainer_);
    if (!bar) return;
    // The type is compared too, because items and skills both keep their number in iIndex.
    for (const auto& [key, info] : Game().quickSlotItem)
        if (info && info->dwItem_Unique == unique && info->iIndex == itemID && info->iType == SlotContent::Item)
            bar->ShowEmpty(key, [&](ItemIcon_New& icon) { icon.SetItemIcon(itemID); });
}

static const int slotsAreEmptied = ItemRules::ShortcutIsEmptied.Add([](int key) {
    const auto bar = OnScreen(&BaseScreenUI::QuickSlotUIContainer_);
    if (bar && bar->QuickSlotBtn.Has(key)) bar->QuickSlotBtn[key]->QuickDelete();
});

void QuickSlotUIContainer::QuickSlotSkillEmpty(int iSkillIndex) {
    for (const auto& [key, info] : Game().quickSlotItem)
        if (info && info->iIndex == iSkillIndex)
            ShowEmpty(key, [&](ItemIcon_New& icon) { icon.SetSkill(iSkillIndex, 1); });
}

// If automatic use isn't possible, the stored isOn is ignored. bQuickSlotAuto_Able is what
// TellAutomaticUse later goes by.
void QuickSlotUIContainer::ShowAuto(::QuickSlotBtn& slot, bool isPossible, bool isOn) {
    if (const auto tip = slot.Object().GetComponentInChildren<ToolTipWords>(true))
        tip->Words = isPossible ? "UI.TIP.AUTOUSE" : "";
    if (!isPossible) return slot.AutoQuickSlotNotUse();
    slot.bQuickSlotAuto_Able = true;
    if (isOn)
        slot.SetAutoOn();
    else
        slot.SetAutoOff();
}

// --- Putting something there

void QuickSlotUIContainer::SetSlotStatus(uint64_t unique) {
    iInvenSelectedUnique = unique;
    iSkillSelectedIndex = 0;
    // An item that isn't in the bag marks no slot but stays chosen; LayItem finds it missing at
    // the next press and forgets it.
    const bool isOwned = Game().inventoryItems_New.Contains(unique);
    MarkTargets(isOwned);
}

// Once the main panel is closed, the player no longer sees what he has chosen, and a press on a
// slot should use it again. The 0 also drops a chosen skill.
static const int barForgetsItem = ItemDetailCon_Base::PanelCloses.Add([](const ItemDetailCon_Base& panel) {
    const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_;
    if (panel.IsMainPanel() && screen && screen->QuickSlotUIContainer_) screen->QuickSlotUIContainer_->SetSlotStatus(0);
});

void QuickSlotUIContainer::SetSlotStatus_Skill(int skillIndex) {
    iSkillSelectedIndex = skillIndex;
    iInvenSelectedUnique = 0;
    MarkTargets(IsRegisting());
}

void QuickSlotUIContainer::SetSlotStatus_Release(bool on) {
    isReleasing = on;
    // Switching off takes the same path: IsReleasable is then false for every entry, which hides
    // all the signs.
    for (const auto& [key, info] : Game().quickSlotItem)
        if (info && QuickSlotBtn.Has(key)) ShowPart(QuickSlotBtn[key]->Image_Release, IsReleasable(*info));
}
bool QuickSlotUIContainer::IsReleasable(const QuickSlot_Info& info) const {
    // Only entries with a unique qualify. LaySkill registers skills with unique 0.
    return isReleasing && info.dwItem_Unique != 0;
}

void QuickSlotUIContainer::ClickSlot(const Ref<::QuickSlotBtn>& slot) {
    GameMain& game = Game();
    if (game.playerControl->IsLock()) return;
    const int key = slot->SlotNum;
    const std::shared_ptr<QuickSlot_Info> info = game.quickSlotItem.Get(key);
    if (game.playerControl->IsStun()) { // the slots stay as they are, and he reads why nothing is used
        if (info) Use(slot, *info);
        return;
    }
    // Release goes before any choice, so a press in this mode never replaces or uses the item. The
    // two Lay methods return true if they have dealt with the press, and Use is then skipped.
    if (info && IsReleasable(*info)) return Send(0, key, 0, Request::Delete);
    if (LayItem(key, info.get()) || LaySkill(key, info.get())) return;
    if (info) Use(slot, *info);
}

bool QuickSlotUIContainer::LayItem(int key, const QuickSlot_Info* info) {
    if (iInvenSelectedUnique == 0) return false;
    const std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(iInvenSelectedUnique);
    // The answer is false, so the same press goes on to LaySkill and Use as if no item had been
    // chosen.
    if (!item) {
        ForgetChosen();
        return false;
    }
    // A second press takes the item away again. With unique 70 chosen and lying in slot 3, a press
    // on slot 3 sends Delete, and a press on slot 4 sends RegistItem for 70. The choice itself
    // remains in both cases.
    if (info && info->iType == SlotContent::Item && info->dwItem_Unique == item->unique)
        Send(0, key, 0, Request::Delete);
    else
        Send(item->index, key, item->unique, Request::RegistItem);
    return true;
}

void QuickSlotUIContainer::Use(const Ref<::QuickSlotBtn>& slot, const QuickSlot_Info& info) {
    if (info.iType == SlotContent::Skill)
        ClickSlot_Skill(slot);
    else if (slot->ItemUnique != 0 && Game().inventoryItems_New.Contains(slot->ItemUnique))
        UIManager::instance->BaseScreenUI_->EquipAndUse(slot->ItemUnique);
}

// The player doesn't have the chosen item any more, so it is removed from all slots without asking the server.
void QuickSlotUIContainer::ForgetChosen() {
    // The choice is cleared before the slots are, and the old value is kept for the log and the
    // deletion.
    const uint64_t gone = std::exchange(iInvenSelectedUnique, 0);
    Log::Info("The item that was chosen for a slot is gone: {}", gone);
    Game().QuickSlotDelete(gone);
}

// The newer skill window knows itself which skill is chosen, and puts it there.
static bool LaySkillOf(UICon_Mugong_New& window, int key) {
    int skill = 0;
    // False means that the window wants nothing from this press, and ClickSlot goes on to Use.
    // After this line the answer is true even if the skill was refused, so that the press doesn't
    // also cast what lies in the slot.
    if (!window.NeedInteract_QuickSlotItem(key, skill)) return false;
    const _TextData_SKillInfo_New* row = HeldSkills::Row(skill);
    const Ref<PC> own = OwnCharacter();
    if (row && own && !row->CheckJob(own->_Job))
        ToastWords("UI.QUICK.SLOT.ERROR.MSG.1");
    else if (row && own && row->iSkill_Target != 0)
        window.Click_QuickSlotSkill(key);
    return true;
}
// The older one tells the bar, by SetSlotStatus_Skill.
bool QuickSlotUIContainer::LaySkill(int key, const QuickSlot_Info* info) {
    // While this window is open it decides alone, and iSkillSelectedIndex isn't looked at.
    if (const auto window = Opened<UICon_Mugong_New>(enum_UICon::UICon_Mugong_New)) return LaySkillOf(*window, key);
    if (iSkillSelectedIndex == 0) return false;
    const bool isThere = info && info->iType == SlotContent::Skill && info->iIndex == iSkillSelectedIndex;
    Send(iSkillSelectedIndex, key, 0, isThere ? Request::Delete_ActiveSkill : Request::Regist_ActiveSkill);
    return true;
}

static void Spark(const Ref<QuickSlotBtn>& slot) {
    if (Game().UIClickEffManager_) Game().UIClickEffManager_->UIEffect(&slot->Object());
}
void QuickSlotUIContainer::ClickSlot_Skill(const Ref<::QuickSlotBtn>& slot) {
    // The effect only appears if the cast was accepted.
    if (Game().playerControl->CastFromBar(slot->SkillIndex)) Spark(slot);
}
// Casts made by automatic play get the same effect as a press.
static const int castsAreSeen = AutoManager::SkillCast.Add([](int place) {
    const auto bar = OnScreen(&BaseScreenUI::QuickSlotUIContainer_);
    if (bar && bar->QuickSlotBtn.Has(place)) Spark(bar->QuickSlotBtn[place]);
});

static void ShowArrival(QuickSlotBtn& slot, uint64_t item) {
    const auto held = Game().inventoryItems_New.Get(item);
    const _TextData_ItemInfo_New* row = held ? TextDataHolder::GetTextData_ItemInfo().Find(held->index) : nullptr;
    if (!row) return;
    constexpr float IconSize = 90; // the effect is one unit large, and is scaled to the icon
    if (slot.ItemIcon)
        Game().OutPoolEffect_UI_ItemIcon_Set(IconEffect::LowCheck, &slot.ItemIcon->Object(), Vector3::Zero,
                                             Vector3::Zero, Vector3::One * IconSize);
    // The text and its updates are switched both ways, because the slot may have held an item of
    // the other sort before.
    ShowPart(slot._Text_RemainTime, row->Expires());
    if (row->Expires())
        slot.StartRemainTimeUpdate();
    else
        slot.StopRemainTimeUpdate();
}

// constinit has the list ready before any dynamic initialiser runs, so statics in other files can
// add their handlers in whatever order the files are initialised.
constinit Handlers<const SP_QuickSlot&, bool> QuickSlotUIContainer::SlotChanged;

void QuickSlotUIContainer::RegistResult(const SP_QuickSlot& receive, bool isOther) {
    SlotChanged.Fire(receive, isOther);
    const int key = receive.SlotNum;
    // What the slot now holds is read from the game state, not from the message, so the state must
    // be updated before this call. The slot may be null; news and updates of the items still go
    // out then.
    const std::shared_ptr<QuickSlot_Info> info = Game().quickSlotItem.Get(key);
    const Ref<::QuickSlotBtn> slot = QuickSlotBtn.Has(key) ? QuickSlotBtn[key] : nullptr;
    switch (static_cast<Request>(receive.type)) {
    case Request::Delete:
        if (slot) slot->QuickSlotInit();
        break;
    case Request::RegistItem:
        if (!info) break;
        if (slot && isOther) ShowArrival(*slot, receive.u64ItemUnique);
        if (slot && info->iType == SlotContent::Item) Game().SoundEffect("EFF_QuickSlot");
        Game().UpdateItem();
        break;
    case Request::Regist_ActiveSkill:
        News::Tell(Refresh::Skills);
        // Only laying an active skill can bring up the hint; the other skill requests just tell
        // the news.
        TellAutomaticUse(key);
        break;
    case Request::Delete_ActiveSkill:
    case Request::Regist_PassiveSkill:
    case Request::Delete_PassiveSkill: News::Tell(Refresh::Skills); break;
    default: break;
    }
}
