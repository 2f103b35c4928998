// Awakens a guardian or a transform, step by step, for points of awakening.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class ListItem_AwakenStat;
class ListItem_Suho;
class ListItem_Transform;
class Spirits;
class Text;

class UICon_Confirm_Awaken : public UICon {
public:
    using UICon::Open;
    void Open(int iType, int iIndex); // enum_AwakenType
    void Close() override;
    void UpdateAwaken();  // what the next step of the shown one takes and gives
    void SetAwakenStat(); // its stats now and then
    void ClickAwakenOptionList();
    void ClickAwakenStart(); // the server is asked when the effect has run
    void TryResult(int iType, int index);

    Ref<ListItem_Transform> _ListItem_TransformIcon;
    Ref<ListItem_Suho> _ListItem_SinSuIcon;
    List<Ref<ListItem_AwakenStat>> _List_AwakenStat; // the first tells the step
    Ref<Text> _Text_MyAwakenPoint, _Text_AwakenCost;
    Ref<SceneObject> _TryEffectCon;
    List<Ref<SceneObject>> _TrySuccessEffectCon; // by step
    Ref<Image> _Button_AwakeStart;
    int _iType = 0, _iIndex = 0; // the one that is shown, as given to Open
    int _iOldStep = 0;           // its step
    int _iNewStep() const { return _iOldStep + 1; }
    int _iCost = 0; // of the next one

private:
    void ShowIcon(const Spirits& kind);
    void ShowCost(); // of the next step, while there is one
    Routine AwakeStartCon();
    RunningRoutine _AwakenStartCo;
    bool _bTryDelay = false; // a try is under way
};
