/*
 * Enhances one item with one stone, from the choice of both to the end of the attempt. A press on
 * the button runs through the checks in ClickFuntion, a question if the step is risky, and the
 * payment dialog. TryInChosenWay then makes the attempt at once, on a full screen or with an
 * animation in the window. The first two send their request through TryAtOnce, while the third
 * leaves that to the animation. Dialogs and fades take time, so the item and the stone are checked
 * again after them. From BeginAttempt to EndAttempt, b_BeingUpgrade keeps a second attempt out.
 */
#include "ui/enhancement/UpgradeCon.h"

#include "engine/Assets.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Items.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ItemUpgradeTry_New.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_OptionSave.h"
#include "ui/enhancement/ListItem_UpgradeStat.h"
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/login/LoadingUIManager.h"

COMPONENT(UpgradeCon, UpgradeCon_Charms,
          FIELDS(_itemIcon_Equip, _Image_Fade, _Text_EquipName, _Text_ItemOldStep, _Text_ItemNewStep, _Text_Warnning,
                 _ItemStepInfoCon, _Obj_StepArrow, _Obj_Choose, _ListItem_UpgradeStat, _Obj_OptionStat,
                 _ListItem_OptionStats, _UpgradeBgEFF, _ItemEquipEff, _ResultEffect_AfterTime),
          ACTIONS(ClickUpgradeProbButton))

// --- Opening and closing

void UpgradeCon::Open() {
    UICon_Upgrade& window = *_parent;
    EndAttempt();
    // A wish not to be asked about the risk ends here and at a change of the list's tab, so it
    // can't carry over to other items unnoticed.
    SetConfirmProtected(false);
    DropProtection();
    WriteText(window._Text_FuntionButton, " " + Words("UI.UpgradeCon.Reinforcement"));
    ClickEquipItem(0);
    ClickMaterialItem(0);
    Object().SetActive(true);
    ShowPart(_UpgradeBgEFF, false);
}

void UpgradeCon::Close() {
    // Comes first, because the end of a running fade would otherwise open the animation in a panel
    // that is already closed.
    EndFade();
    EndAttempt();
    ClickEquipItem(0);
    ClickMaterialItem(0);
    if (IsShown(_parent->ItemUpgradeTry)) _parent->ItemUpgradeTry->Close();
    ShowPart(_ItemEquipEff, false);
    ShowPart(_UpgradeBgEFF, false);
    ShowPart(_Obj_OptionStat, false);
    Object().SetActive(false);
}

void UpgradeCon::OtherInventoryTab(int) {
    SetConfirmProtected(false);
    ClickEquipItem(0);
    ClickMaterialItem(0);
}
static constexpr const char* RiskUnasked = "ConfirmNoneProtectedError";
void UpgradeCon::SetConfirmProtected(bool isSkipped) {
    UIManager::instance->SetConfirmSkip(RiskUnasked, isSkipped);
}
// True means that the player doesn't want the question about the risk, not that there is a
// warning.
bool UpgradeCon::_bWarring() {
    return UIManager::instance->IsConfirmSkipCheck(RiskUnasked);
}

// --- The button that starts an attempt

const char* UpgradeCon::WhyNoStep(const ItemLiveData_New& target) const {
    const auto* row = _itemIcon_Equip->itemInfo;
    // An item without a table row counts as ranked here, while TryUnlessRisky and AskAboutRisk
    // treat it as having no rank.
    const bool isUnranked = row && row->iItem_ItemRank == 0;
    // An item without a rank can't be lowered from its highest step either: the chance for that would stand beside the
    // next step, and the table has none.
    if (target.IsAtHighestStep() && (isUnranked || !DegradesTarget())) return "UI.UpgradeCon.Impossible_MaxEnchant";
    // At the highest step, a ranked item still passes with a stone that lowers it. At step 0 such
    // a stone is refused, as there is nothing to lower.
    return DegradesTarget() && target.reinforcement == 0 ? "UI.UpgradeCon.Impossible_Degrade" : nullptr;
}
void UpgradeCon::ClickFuntion() {
    const auto target = Target(), material = _ListItem_EnchantMaterial->Owned();
    if (!target) return ToastWords("UI.UpgradeCon.Confirm");
    if (!material) return ToastWords("UI.UpgradeMultiCon.Material.Lack");
    if (!CanPay(NeedMoney)) return ToastShortage(enum_CostType::Coin, NeedMoney, "UI.UpgradeCon.Money.Lack");
    // During the fade of TryInWindow no request is open yet, so MayBegin alone wouldn't notice the
    // running attempt.
    if (b_BeingUpgrade) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    if (UpgradeAttempt::MayBegin(*target, material.get(), WhyNoStep(*target))) TryUnlessRisky();
}
void UpgradeCon::TryUnlessRisky() {
    const auto& target = Target();
    const int group = MaterialSpecialIndex();
    const auto* row = _itemIcon_Equip->itemInfo;
    // Asks only if all four hold: no protection, no wish to skip the question, a stone that
    // doesn't lower the step, and a risky next step.
    if (!bIsProtectedItem && !_bWarring() && group != EnchantGroup::Lowers &&
        WarringReinforcement(row ? row->iItem_ItemRank : 0, target->reinforcement, group))
        return AskAboutRisk();
    SetUpgradeTry();
}

// Whether the next step may break the item, or damage it if its step is high. If the table has no entry, every step
// counts as a risk.
bool UpgradeCon::WarringReinforcement(int iRank, int iReinforcement, int iEnchantGroup) {
    const TextData_ItemEnchantInfo& table = TextDataHolder::GetTextData_ItemEnchantInfo();
    // Below the limit of protection the risk is that the item breaks; from the limit on it is
    // damage, which has a table of its own.
    const auto& firsts = iReinforcement < Game().MAX_UPGRADE_PROTECTE_LIMIT() ? table.m_dicTextData_ItemEnchantBreak
                                                                              : table.m_dicTextData_ItemEnchantWound;
    const auto* ranks = firsts.Find(iEnchantGroup);
    const int* firstRisky = ranks ? ranks->Find(iRank) : nullptr;
    // The entry is the first risky step to be reached, not the one the item has. With an entry of
    // 5, an item at step 3 goes to 4 without a question, while one at step 4 is asked about.
    return !firstRisky || iReinforcement + 1 >= *firstRisky;
}

void UpgradeCon::AskAboutRisk() {
    const auto& target = Target();
    const bool isRanked = _itemIcon_Equip->itemInfo && _itemIcon_Equip->itemInfo->iItem_ItemRank != 0;
    const char* content = "UI.UPGRADE.COFNRIM_WARNNING";
    if (!isRanked)
        content = MaterialSpecialIndex() == EnchantGroup::Resets ? "UI.UPGRADE.COFNRIM_WARNNING_CASH.1"
                                                                 : "UI.UPGRADE.COFNRIM_WARNNING_CASH.2";
    else if (target->reinforcement >= Game().MAX_UPGRADE_PROTECTE_LIMIT())
        content = "UI.UPGRADE.COFNRIM_WARNNING_NO_LUCKY";
    UIManager::instance->ConfirmWin_Check({this, &UpgradeCon::ConfirmNoneProtectedError}, Words("UI.CONFIRM_WARNNING"),
                                          Words(content), Words("UI.UPGRADE.CONFIRM_WARNNING_SKIP"),
                                          Words("UI.ConFirm.Check"));
}
void UpgradeCon::ConfirmNoneProtectedError(bool confirm, bool bCheck) {
    // After a refusal the tick is ignored as well, so the question comes again next time.
    if (!confirm) return;
    SetConfirmProtected(bCheck);
    SetUpgradeTry();
}

void UpgradeCon::SetUpgradeTry() {
    Dialogs::Pay(NeedMoney, enum_CostType::Coin, {this, &UpgradeCon::TryInChosenWay});
}
void UpgradeCon::TryInChosenWay() {
    const auto& items = Game().inventoryItems_New;
    const auto target = Target();
    // The payment dialog was open in between, and the item or the stone may have left the
    // inventory. Nothing has begun yet, so leaving quietly is enough.
    if (b_BeingUpgrade || !target || !items.Contains(target->unique) ||
        !items.Contains(_ListItem_EnchantMaterial->OwnedUnique()))
        return;
    if (bIsProtectedItem && WhyNotProtected() == WhyNot::TooHigh)
        return ToastWords("UI.UpgradeCon.CannotUseProtectedItem");
    // A stone that lowers the step has no animation at all. Otherwise MustSeeTry outweighs the
    // player's wish to skip it.
    const bool hasShow = !DegradesTarget() && (MustSeeTry() || !SkipsShow());
    if (!hasShow) return TryAtOnce();
    if (_parent->IsStaged()) return TryOnStage();
    TryInWindow();
}
bool UpgradeCon::SkipsShow() const {
    return UIManager::instance->SkipsShow(_parent->IsEffSkip_CheckMarkOn());
}
// From the attempt on that reaches the limit of protection.
bool UpgradeCon::MustSeeTry() const {
    if (!Target()) return false;
    const Item item = Game().inventoryItems_New.Get(Target()->unique); // as the server sent it last
    // If the limit were 10, this would hold from step 9 on, as the attempt there leads to 10.
    return item && item->reinforcement >= Game().MAX_UPGRADE_PROTECTE_LIMIT() - 1;
}
void UpgradeCon::BeginAttempt() {
    b_BeingUpgrade = true;
    const Item& stone = _ListItem_EnchantMaterial->Owned();
    // Keeps the item and the stone apart from the panel's choice, which Close empties while the
    // answer may still be on its way.
    attempt = {.Target = Target(), .Stone = stone, ._iEnchantGroup = AttemptEnd::GroupOf(stone)};
    SetButtonImage();
}
void UpgradeCon::EndAttempt() {
    // Leaves the stored attempt as it is, so that an answer after Close can still be applied to
    // the right item and stone.
    b_BeingUpgrade = false;
    SetButtonImage();
}

void UpgradeCon::TryAtOnce() {
    BeginAttempt();
    Requests::Ask(
        *this,
        [this] {
            Game().networkMain->ItemUpgrade(Target()->unique, _ListItem_EnchantMaterial->OwnedUnique(),
                                            bIsProtectedItem);
        },
        [this](RequestEnd how) {
            // After an answer the attempt stays marked as running while the result is shown. If
            // the request ends in any other way, no result follows, so the stage and the attempt
            // have to be ended here or the button would stay locked.
            if (how == RequestEnd::Answered) return; // the result is being shown now
            CloseStageOfTry();
            EndAttempt();
        });
}

void UpgradeCon::ClickFuntionProcess() {
    if (!Target() || !_ListItem_EnchantMaterial->Owned()) { // the item or the stone may have expired
        // The way over the full screen hasn't called BeginAttempt yet, so closing the stage is
        // enough and no attempt has to be ended.
        CloseStageOfTry();
        return ToastWords("UI.UpgradeCon.Confirm");
    }
    TryAtOnce();
}

// --- The attempt on a full screen. It begins when the player presses there.

void UpgradeCon::TryOnStage() {
    // The attempt isn't marked as running and nothing is sent yet; both wait for TryAtOnce.
    LoadingUIManager::Cover(*this, [this] { Delegate_FadeOut(); });
}
void UpgradeCon::Delegate_FadeOut() {
    if (Target()) return UIManager::instance->ConfirmWin_UpgradeTry(this, _itemIcon_Equip);
    LoadingUIManager::Uncover(); // the item has disappeared meanwhile
}

// --- The attempt with an animation in this window, which sends the request itself

void UpgradeCon::TryInWindow() {
    constexpr float fade = 0.5f, dark = 0.25f;
    // Marks the attempt before the fade starts, so that another press during the fade is refused.
    BeginAttempt();
    // Also hides the image, so it has to come before the image is shown for the new fade.
    EndFade();
    _Image_Fade->SetAlpha(0);
    ShowPart(_Image_Fade, true);
    Ref<UpgradeCon> self = this;
    const auto begins = [self] {
        // Switches off the sounds for opening windows; EnchantCancel switches them on again.
        Game().UIOpenSoundControl(false);
        self->music.Play("Sound_Rein_BGM", false);
        ShowPart(self->_Image_Fade, false);
    };
    Tween::Fade(_Image_Fade, 1, fade).OnEnd([self, begins] {
        // The window is fully covered at this point. EnchantCancel takes back the mark of
        // BeginAttempt and removes the cover.
        if (!self->Target()) return self->EnchantCancel(); // the item has disappeared meanwhile
        ItemUpgradeTry_New& show = *self->_parent->ItemUpgradeTry;
        show.Object().SetAsLastSibling();
        // Reads the item, the stone and the protection only now, so the request uses what is there
        // after the fade.
        show.Open(self->Target()->unique, self->_ListItem_EnchantMaterial->OwnedUnique(), self->bIsProtectedItem,
                  {self.Get(), &UpgradeCon::EnchantCancel});
        // The animation was just moved to the front, so the dark image has to go in front of it
        // again. It then uncovers the animation, after a pause of 0.25 and over 0.5.
        self->_Image_Fade->Object().SetAsLastSibling();
        Tween::Fade(self->_Image_Fade, 0, fade).After(dark).OnEnd(begins);
    });
}
void UpgradeCon::EndFade() {
    Tween::KillOf(_Image_Fade);
    ShowPart(_Image_Fade, false);
}

void UpgradeCon::EnchantCancel() {
    EndFade();
    music.End();
    Game().UIOpenSoundControl(true); // the window is still open
    EndAttempt();
    // The attempt may have raised the item to a step that allows no protection; the tick mustn't
    // stay on for the next one.
    if (WhyNotProtected() == WhyNot::TooHigh) DropProtection();
}

// --- Protection

void UpgradeCon::DropProtectionIfBarred() {
    if (bIsProtectedItem && !CheckUseProtectItem()) DropProtection();
}

void UpgradeCon::ClickProtectedCheck() {
    if (bIsProtectedItem) return DropProtection();
    if (!Target()) return ToastWords("UI.UpgradeCon.Confirm");
    if (!CheckUseProtectItem()) return ToastWords("UI.UpgradeCon.CannotUseProtectedItem");
    const auto& material = _ListItem_EnchantMaterial->Owned();
    const int needed = material ? CharmsFor(Target(), material->index) : 0;
    // A need of 0 has two meanings: with a stone, the attempt takes no charms and the player is
    // told that protection would be idle; without one, the need isn't known yet, and the general
    // terms are shown.
    AskForProtection({this, &UpgradeCon::ClickUseProtectItem},
                     material && needed == 0 ? Words("UI.UpgradeCon.ProtectionIdle")
                                             : TermsOfProtection("UI.UpgradeCon.ProtectionTerms", needed));
}
void UpgradeCon::ClickUseProtectItem(bool isConfirmed) {
    if (!isConfirmed || !Target()) return;
    // Item and stone are checked again, as they may have changed while the question was open. The
    // protection isn't switched on here: that happens when the server's answer arrives in
    // UICon_Upgrade::CheckUseProtectItem.
    if (!CheckUseProtectItem()) return ToastWords("UI.UpgradeCon.CannotUseProtectedItem");
    const uint64_t material = _ListItem_EnchantMaterial->OwnedUnique();
    if (material == 0) return ToastWords("SYSTEM.PROTECT.UPGRADE_MATERIAL_ERROR");
    Game().networkMain->CheckItemProtect({Target()->unique}, material);
}

// --- Other buttons

void UpgradeCon::ClickEffSkip() {
    // TryInChosenWay would ignore the box for such an item, so the press is refused with a reason.
    if (MustSeeTry()) return ToastWords("UI.UpgradeCon.Grade.Limit");
    UpgradeCon_Base::ClickEffSkip();
}
void UpgradeCon::ClickUpgradeProbButton() {
    const auto& target = Target();
    if (!target) return ToastWords("UI.UpgradeCon.Confirm");
    // At the highest step there is no next step whose chances could be shown.
    if (target->IsAtHighestStep()) return ToastWords("UI.UpgradeCon.Impossible_MaxEnchant");
    UIManager::instance->Confirm_UpgradeProb(target, _ListItem_EnchantMaterial);
}
