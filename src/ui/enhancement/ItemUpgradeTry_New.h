// The show of an attempt to enhance an item. Its animation leads it: on the stroke it asks the server, and when the
// answer has been played it opens the result.
#pragma once

#include "engine/Component.h"

class Animator;
class ItemIcon_New;
class Text;
class VolumeProfile;
class _TextData_ItemInfo_New;

class ItemUpgradeTry_New : public Component {
public:
    void Open(uint64_t uItemUnique, uint64_t uMatterUnique, int Protected);
    void OnAnimationEvent(int etype); // the stroke, and the result
    void EnchantResult();
    void Close();
    static int _iEnchantGroup(int material); // of such a stone: what it does

    Ref<Animator> MyAnimator; // takes "Progress" here, and "Sucessuss" or "Fail" from who gets the answer
    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Button_Confirm;
    Ref<SceneObject> _TryCanvas;                      // what is there until the stroke
    std::shared_ptr<VolumeProfile> _NewVolumeProfile; // how the interface looks meanwhile

    uint64_t targetUnique = 0, materialUnique = 0;
    int _iProtected = 0;
    int _iResult = 0; // the code of the answer
    int _iOldStep = 0;
    const _TextData_ItemInfo_New* _ItemInfo = nullptr;

    ItemUpgradeTry_New() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    std::shared_ptr<VolumeProfile> _OldVolumeProfile;
};
