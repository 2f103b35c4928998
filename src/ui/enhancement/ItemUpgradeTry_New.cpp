/*
 * Runs one attempt from its first animation to the result window. Open keeps the item, the stones
 * and the old step and starts the animation; its events come in through OnAnimationEvent, first
 * the stroke, which sends the request, then the end, which shows the result. Between the two,
 * PlayAnswer has to store the code and start the matching animation. Close puts the screen back
 * and is also the way out when no answer comes.
 */
#include "ui/enhancement/ItemUpgradeTry_New.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "engine/world/PostProcessing.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "map/MapSounds.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "world/camera/BasicCameraFollow.h"

COMPONENT(ItemUpgradeTry_New, Component, FIELDS(ItemIcon, Text_Button_Confirm, _TryCanvas),
          ACTIONS(OnAnimationEvent, Close))

using Kind = enum_UICon;

namespace {
PostProcessing* InterfaceLook() {
    const auto& camera = Game().basicCameraFollow;
    Ref<PostProcessing> look =
        camera && camera->_UIPostprocess ? camera->_UIPostprocess->GetComponent<PostProcessing>() : nullptr;
    return look ? look.Get() : nullptr;
}
// The map's sounds are silent while the animation is shown. This sets their volume anew after that has changed.
void RefreshMapSounds() {
    for (const Ref<Object_SoundPlay>& sound : Game()._ObjectSoundList)
        if (sound) sound->SetBGMSound();
}
} // namespace

void ItemUpgradeTry_New::Created() {
    // An animator on the same object, so that its events call this component.
    if (!MyAnimator) MyAnimator = GetComponent<Animator>();
    if (MyAnimator && MyAnimator->Controller.empty()) MyAnimator->SetController("Enchant");
    if (!_NewVolumeProfile) _NewVolumeProfile = std::make_shared<VolumeProfile>();
}

void ItemUpgradeTry_New::Open(uint64_t uItemUnique, uint64_t uMatterUnique, bool Protected, Callback<void()> closed) {
    Object().SetActive(true);
    // The old look is saved only if none is saved yet: after a second Open without a Close,
    // look->Profile is already the new one and would otherwise be kept as the old.
    if (PostProcessing* look = InterfaceLook(); look && _NewVolumeProfile && !_OldVolumeProfile) {
        _OldVolumeProfile = look->Profile;
        look->Profile = _NewVolumeProfile;
    }
    if (const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_) {
        ShowPart(screen->objHPAutoEff, false);
        ShowPart(screen->objMPAutoEff, false);
    }
    targetUnique = uItemUnique;
    materialUnique = uMatterUnique;
    _iProtected = Protected;
    this->closed = std::move(closed);
    const auto target = Game().inventoryItems_New.Get(targetUnique);
    ItemIcon->SetItemIcon(target);
    MyAnimator->SetTrigger("Progress");
    constexpr float untilStroke = 2;
    OutcomeLook::Await(untilStroke);
    // The row and the step are read before the request goes out, since the attempt can change the
    // step or destroy the item, and the result window is given both.
    _ItemInfo = ItemRowOf(target);
    _iOldStep = target ? target->reinforcement : 0;
    Text_Button_Confirm->SetText(Words("UI.ConFirm.Cancel"));
    ShowPart(_TryCanvas, true);
    RefreshMapSounds();
}

void ItemUpgradeTry_New::PlayAnswer(int result) {
    _iResult = result;
    // The code is kept even if the object is hidden, but only a shown one is animated.
    if (Object().ActiveSelf()) MyAnimator->SetTrigger(result == SUCCESS ? "Sucessuss" : "Fail");
}

void ItemUpgradeTry_New::OnAnimationEvent(int etype) {
    enum { Stroke = 0, Result = 101 };
    if (etype == Stroke) {
        ShowPart(_TryCanvas, false);
        Requests::Ask(
            *this, [this] { Game().networkMain->ItemUpgrade(targetUnique, materialUnique, _iProtected); },
            [this](RequestEnd how) {
                if (how != RequestEnd::Answered) Close(); // closes without a result, as no answer came
            });
    } else if (etype == Result) {
        OutcomeLook::Tell(_iResult == SUCCESS);
        // Looked up anew by its number, as the bag may no longer have the item.
        const auto target = Game().inventoryItems_New.Get(targetUnique);
        if (target)
            ItemIcon->SetItemIcon(target);
        else
            ShowPart(ItemIcon, false); // the item was destroyed
        EnchantResult();
    }
}

void ItemUpgradeTry_New::EnchantResult() {
    Game().StopBGM();
    // Hides the message at the top, as the next window says the same.
    if (const auto& messages = UIManager::instance->SimpleAlarmManager_) messages->BigAlarmOff();
    UIManager::instance->ConfirmWin_UpgradeReward({this, &ItemUpgradeTry_New::Close}, ItemIcon->LiveData, _ItemInfo,
                                                  _iOldStep, _iResult);
}

void ItemUpgradeTry_New::Close() {
    UIManager& manager = *UIManager::instance;
    // The callback is taken out of the field before it is called, so a Close that comes again,
    // even from inside the call, doesn't tell a second time.
    if (const auto tell = std::exchange(closed, nullptr)) tell();
    OutcomeLook::End();
    if (PostProcessing* look = InterfaceLook(); look && _OldVolumeProfile) look->Profile = _OldVolumeProfile;
    // Null again, so that the next Open saves the look anew.
    _OldVolumeProfile = nullptr;
    if (manager.CheckUIActive(Kind::UICon_Confirm_UpgradeReward))
        manager.Find<UICon>(Kind::UICon_Confirm_UpgradeReward)->Close();
    if (manager.BaseScreenUI_) manager.BaseScreenUI_->SetPotionAuto();
    ShowPart(_TryCanvas, false);
    // Comes before the refresh of the sounds, which has to find the animation already hidden.
    Object().SetActive(false);
    RefreshMapSounds();
}
