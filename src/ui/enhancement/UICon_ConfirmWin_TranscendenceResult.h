// How a transcendence went: what has become of the item, or that the materials have lost steps.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class ItemIcon_New;
class ItemLiveData_New;
class Text;
class _TextData_TranscendenceItemInfo;

class UICon_ConfirmWin_TranscendenceResult : public UICon {
public:
    // The new item, or after a failure the main one; none when the player has it no more. Result 0 is a success.
    void SetTranscendenceResult(const std::shared_ptr<ItemLiveData_New>& ItemData,
                                const _TextData_TranscendenceItemInfo* TranscendenceItemInfo, int iResult,
                                const std::string& losses); // of steps, a line each
    void OpenSound() override;
    void ClickConfirm();

    List<Ref<Image>> _List_LineImage;
    Ref<Image> _BgImage;
    Ref<Text> _Text_Title, _Text_ItemName, _Text_OldStep, _Text_NewStep, _Text_Distroy;
    Ref<ItemIcon_New> _ItemIcon;
    Ref<SceneObject> _UpgradeStepCon, _DistroyTextCon; // of a success, and of a failure
    List<Ref<SceneObject>> _SuccessEffs, _FailEffs;
};
