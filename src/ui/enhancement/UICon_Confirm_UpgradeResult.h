// Stages an attempt to enhance an item: the item waits, the player confirms, the panel of the attempt asks the server,
// and an animation plays the outcome; on its way it has the panel apply the answer. A second press leaves through a
// fade. It can also play an outcome that is known already.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

enum class ResultType : int32_t;
enum class UICon_Confirm_UpgradeResult_State : int32_t;
enum class UpgradeType : int32_t;
class Animator;
class ItemIcon_New;
class Skeleton;
class Text;
class UpgradeCon_Base;
class _TextData_ItemInfo_New;

class UICon_Confirm_UpgradeResult : public UICon {
public:
    // An outcome: with the step before it, the server's result and the item.
    void SetConfirm_UpgradeResult(int BeforeUp, int result, int detail, int itemIndex, bool boundType,
                                  Delegate__Confirm_UpgradeResult dele);
    // An attempt of a panel on the item that its icon shows.
    void SetConfirm_UpgradeResult(UpgradeType upgradeType, const Ref<UpgradeCon_Base>& CurUpgradeCon,
                                  const Ref<ItemIcon_New>& EquipIcon);
    void ClickConfirm();
    void ResultProcessing(int result); // of the attempt that it shows; below 0 it can't be played
    void OpenSound() override;
    void Close() override;

    // --- Told by the animations
    void AnimationEvent(int i); // 10 the outcome shows, 11 the answer applies
    void SetItemName();         // the item as it has become
    void PlayItemDisappear();   // when it is destroyed
    void SoundPlay(const std::string& clip);

    Ref<Text> Text_Confirm, Text_ItemName;
    Ref<ItemIcon_New> _itemIcon;
    List<Ref<SceneObject>> WaitEffect, UpEffect, FaildEffect; // the first by the rank of the item
    Ref<Animator> Animator_Base;
    Ref<Skeleton> GimmickSpine, Cherry_BlossomSpine; // move now and then; after a success
    UICon_Confirm_UpgradeResult_State _CurState{};

protected:
    using State = UICon_Confirm_UpgradeResult_State;

    // --- What happens on the way; the window of guardians has an own way
    virtual void Attempt();   // the player has confirmed it
    virtual void Apply();     // the animation has come so far
    virtual void HasLeft() {} // it is closed, and the fade opens

    void HideEffects();
    void ShowWaiting(int place);

private:
    bool Prepare(int itemIndex, int step, bool isBound); // false without such an item
    void Play(int result, const char* state);
    Routine ItemIconDisappear();
    Routine Gimmicks();
    Routine Blossoms();

    Ref<UpgradeCon_Base> panel; // of the attempt; none for a known outcome
    ResultType _resultType{};
    const _TextData_ItemInfo_New* TextData = nullptr;
};
