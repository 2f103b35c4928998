// Shows the result of a transcendence: the new item, or which steps the materials have lost.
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
    // ItemData: the new item, or after a failure the main item; null if the player no longer has it. iResult: 0 for a
    // success.
    void SetTranscendenceResult(const std::shared_ptr<ItemLiveData_New>& ItemData,
                                const _TextData_TranscendenceItemInfo* TranscendenceItemInfo, int iResult,
                                const std::string& losses); // the lost steps, one line for each item
    void OpenSound() override;
    void ClickConfirm();

    List<Ref<Image>> _List_LineImage;
    Ref<Image> _BgImage;
    Ref<Text> _Text_Title, _Text_ItemName, _Text_OldStep, _Text_NewStep, _Text_Distroy;
    Ref<ItemIcon_New> _ItemIcon;
    Ref<SceneObject> _UpgradeStepCon, _DistroyTextCon; // _UpgradeStepCon for a success, _DistroyTextCon for a failure
    List<Ref<SceneObject>> _SuccessEffs, _FailEffs;
};
