// The animation of an attempt to enhance an item. At the hammer's stroke it asks the server; when the animation of the
// answer has ended, it opens the window with the result.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"

class Animator;
class ItemIcon_New;
class Text;
struct VolumeProfile;
class _TextData_ItemInfo_New;

class ItemUpgradeTry_New : public Component {
public:
    // uItemUnique: the item to enhance; uMatterUnique: the stack of stones for it; Protected: the attempt uses charms
    // that protect the item; closed: called when the animation closes, whether or not it has come to a result.
    void Open(uint64_t uItemUnique, uint64_t uMatterUnique, bool Protected, Callback<void()> closed = {});
    void PlayAnswer(int result);      // result: the code in the server's answer to the attempt
    void OnAnimationEvent(int etype); // etype: 0 at the hammer's stroke, 101 at the end
    void EnchantResult();             // opens the window with the result
    void Close();

    Ref<Animator> MyAnimator;
    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Button_Confirm;
    Ref<SceneObject> _TryCanvas;                      // visible until the hammer's stroke
    std::shared_ptr<VolumeProfile> _NewVolumeProfile; // the look of the interface during the animation

    uint64_t targetUnique = 0, materialUnique = 0;
    bool _iProtected = false; // as in Open
    int _iResult = 0;         // the last answer: SUCCESS, or how the attempt has failed
    int _iOldStep = 0;        // the item's step before the attempt
    const _TextData_ItemInfo_New* _ItemInfo = nullptr;

    ItemUpgradeTry_New() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Callback<void()> closed; // as in Open
    std::shared_ptr<VolumeProfile> _OldVolumeProfile;
};
