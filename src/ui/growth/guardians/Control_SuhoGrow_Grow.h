// Gives experience to a guardian: the player sets how much of the store it gets.
#pragma once

#include "engine/Containers.h"
#include "ui/growth/guardians/SuhoGrowth.h"

class Slider;
class Slider_Animation;
class SuhoIcon;
class Text;
struct SinSuData;
enum class Control_SuhoGrow_Grow_e_State : int32_t;

class Control_SuhoGrow_Grow : public SuhoGrowth {
public:
    using State = Control_SuhoGrow_Grow_e_State;

    Control_SuhoGrow_Grow();
    void Open() override;
    void Close() override;
    void Picked(const Ref<ListItem_Suho>& row) override;
    void OnClickSuho(int i32SuhoID); // shows it; closes when the player doesn't have it
    void UpdateExp_OutSide(int SinSuId);
    void OnSliderValueChange(float fValue);

    // The server's answer, with the guardian before and after.
    void ClickGrowResult(int i32Result, std::shared_ptr<SinSuData> BeforeSinsuData,
                         std::shared_ptr<SinSuData> AfterSinsuData);
    State E_State() const { return _e_State; }

    // --- What nothing has told yet
    void SetCurExpBar(int CurValue, int AddValue, int MaxValue); // below 0: none
    void SetExpSlider(int i32MaxValue);

    Ref<SuhoIcon> _suhoIcon;
    Ref<Text> _Text_Name, _TextExpConsume, _Text_AfterPetExp;
    Ref<Slider_Animation> _slider_Animation_GrowExp, _slider_Animation_CurExpBar;
    List<Ref<Slider_Animation>> _slider_Animation_ExpBar;
    Ref<Slider> _slider_Animation_AddExpBar; // what it would have then
    Ref<SceneObject> _Obj_GrowButton, _Obj_LevelUpEff_SuhoIcon;
    float fDeActiveLevelUpEffTime = 1;

private:
    void Prepare(); // once
    void UIReSet();
    void UpdateExp();
    void OnGrowAnimEnd();
    void ShowLevelUp();
    Routine Grow(int before, int after);

    State _e_State;
    bool isPrepared = false;
    RunningRoutine growing;
};
