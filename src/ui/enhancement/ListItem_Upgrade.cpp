/*
 * Runs a cell that holds an item to be enhanced: it passes clicks to the enhancement window, keeps
 * the check mark and the grey cover, and plays the result of an attempt. StateChange picks text,
 * size, colour and effect for a result and starts ViewUpgrade, which waits, shows them and hides
 * them again. One routine handle, m_Coroutine, is shared by all results, so that it must be
 * stopped before the cell is used for something else.
 */
#include "ui/enhancement/ListItem_Upgrade.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/enhancement/UpgrdeMultiCon.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_Upgrade, ListItem,
          FIELDS(ItemIcon, Image_Check, BlurObject, Effect_Fail, Effect_Destroy, Effect_Up, txt_State, _Image_Time,
                 _Button_UpgradeProb),
          ACTIONS(Click_UpgradeProbButton))

void ListItem_Upgrade::ClickListItem() {
    const auto& item = ItemIcon->LiveData;
    const Ref<UICon_Upgrade> window = UICon_Upgrade::Loaded();
    if (!item || !window) return;
    if (item->TellIfLocked()) return;
    // While an attempt is running the choice of items must not change, so clicks are dropped.
    if (!window->UpgradeCon->b_BeingUpgrade) window->ClickListItem(Ref<SceneObject>(&Object()));
}
void ListItem_Upgrade::ActiveCheck(bool isOn) {
    ShowPart(Image_Check, isOn);
}
// The lock wins over the argument: Blur(false) leaves a cell with a locked item grey. IsGrey
// returns what was worked out here, so Blur has to be called again after the item or its lock has
// changed.
void ListItem_Upgrade::Blur(bool isOn) {
    isGrey = isOn || (ItemIcon->LiveData && ItemIcon->LiveData->IsLocked());
    ShowPart(BlurObject, isGrey);
}
bool ListItem_Upgrade::Holds(uint64_t unique) const {
    // An empty cell never matches, and neither does the number 0, which stands for no item.
    return unique != 0 && ItemIcon->LiveData && ItemIcon->LiveData->unique == unique;
}

void ListItem_Upgrade::StateChange(State_Type state, float delay, float effectTime, float standTime) {
    struct Look {
        const char* Text;
        int Size;
    };
    static const std::map<State_Type, Look> looks{{State_Type::Destory, {"UI.ListItem.Upgrade.Destroy", 28}},
                                                  {State_Type::Down1, {"UI.ListItem.Upgrade.Down.1", 24}},
                                                  {State_Type::Down2, {"UI.ListItem.Upgrade.Down.2", 24}},
                                                  {State_Type::Down3, {"UI.ListItem.Upgrade.Down.3", 24}},
                                                  {State_Type::Initial, {"UI.ListItem.Upgrade.Reset", 26}},
                                                  {State_Type::Fail, {"UI.ListItem.Upgrade.Fail", 28}},
                                                  {State_Type::Success, {"UI.ListItem.Upgrade.Success", 28}},
                                                  {State_Type::Damaga, {"UI.ListItem.Upgrade.Damage", 28}}};
    // The old routine has to end first. Otherwise it would wake up later and hide the new result,
    // or empty the cell if the old result was a destroyed item.
    Stop(m_Coroutine);
    StopEffect();
    const auto look = looks.find(state);
    // A state without an entry in the table just ends the result before.
    if (look == looks.end()) return;
    const bool isGood = state == State_Type::Success;
    m_NowEffect = isGood ? Effect_Up : state == State_Type::Destory ? Effect_Destroy : Effect_Fail;
    txt_State->SetText(Words(look->second.Text));
    txt_State->SetFontSize(look->second.Size);
    txt_State->SetColor(TextColours::OfState(isGood));
    constexpr float lastLook = 0.1f; // seconds; a destroyed item disappears quickly
    // With effectTime 1 and standTime 2, a success stays for 3 seconds but a destroyed item for
    // 1.1. The delay comes on top of that.
    Start(m_Coroutine, ViewUpgrade(state, delay, effectTime + (state == State_Type::Destory ? lastLook : standTime)));
}
Routine ListItem_Upgrade::ViewUpgrade(State_Type state, float delay, float length) {
    if (delay > 0) co_await Seconds(delay);
    ShowPart(txt_State, true);
    ShowPart(m_NowEffect, true);
    co_await Seconds(length);
    StopEffect();
    // The icon is emptied only now, so that the item remains visible under the effect that
    // destroys it.
    if (state == State_Type::Destory) ItemIcon->Init();
}
// Hides what is visible but leaves the routine alone: a result that is still waiting for its delay
// will appear nevertheless. StateChange and ItemInit therefore stop the routine first.
void ListItem_Upgrade::StopEffect() {
    for (const Ref<SceneObject>& effect : {Effect_Fail, Effect_Destroy, Effect_Up}) ShowPart(effect, false);
    ShowPart(txt_State, false);
}
void ListItem_Upgrade::ItemInit() {
    Stop(m_Coroutine);
    StopEffect();
    ItemIcon->Init();
}

void ListItem_Upgrade::Click_UpgradeProbButton() {
    const Ref<UICon_Upgrade> window = UICon_Upgrade::Loaded();
    // The probabilities depend on the material too, which is taken from the slot of the panel for
    // enhancing several items.
    if (ItemIcon->LiveData && window && window->_MultyUpgradeCon)
        UIManager::instance->Confirm_UpgradeProb(
            ItemIcon->LiveData, window->_MultyUpgradeCon->_ListItem_EnchantMaterial, Ref<SceneObject>(&Object()));
}
