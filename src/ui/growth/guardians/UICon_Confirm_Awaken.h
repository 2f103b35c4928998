// Awakens a guardian or a transform step by step. Each step costs points of awakening.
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
    void Open(int iType, int iIndex); // iType: an enum_AwakenType
    void Close() override;
    void UpdateAwaken();  // shows what the next step costs and gives
    void SetAwakenStat(); // shows its stats before and after the next step
    void ClickAwakenOptionList();
    void ClickAwakenStart();              // plays an effect, then asks the server
    void TryResult(int iType, int index); // the server has awakened this one by a step

    Ref<ListItem_Transform> _ListItem_TransformIcon;
    Ref<ListItem_Suho> _ListItem_SinSuIcon;
    List<Ref<ListItem_AwakenStat>> _List_AwakenStat; // the first row shows the step
    Ref<Text> _Text_MyAwakenPoint, _Text_AwakenCost;
    Ref<SceneObject> _TryEffectCon;
    List<Ref<SceneObject>> _TrySuccessEffectCon; // one for each step
    Ref<Image> _Button_AwakeStart;
    int _iType = 0, _iIndex = 0;      // the one that is shown
    int _iOldStep = 0, _iNewStep = 1; // the step that it has reached, and the next one
    int _iCost = 0;                   // how many points the next step costs

private:
    void ShowIcon(const Spirits& kind);
    void ShowCost(); // the price of the next step, if there is one
    Routine AwakeStartCon();
    RunningRoutine _AwakenStartCo;
    bool _bTryDelay = false; // a try is under way
};
