// Gives experience to a guardian. The player sets how much of the stored experience it gets, at most what it needs for
// its next star.
#pragma once

#include "ui/growth/guardians/SuhoGrowth.h"

class Image;
class Slider_Animation;
class SuhoIcon;
class Text;
struct SinSuData;

// What the page does on which a guardian gets experience.
enum class Control_SuhoGrow_Grow_e_State : int32_t {
    Ready = 0,      // the player chooses how much
    Grow_Ready = 1, // the server is asked
    Grawoing = 2,   // the bar fills up
    GrowEnding = 3, // never set: when the bar is full, the page is ready again at once
    Close = 4
};

class Control_SuhoGrow_Grow : public SuhoGrowth {
public:
    using State = Control_SuhoGrow_Grow_e_State;

    Control_SuhoGrow_Grow();
    void Open() override;
    void Close() override;
    void Picked(const Ref<ListItem_Suho>& row) override;
    void OnClickSuho(int i32SuhoID);        // shows this guardian; closes the panel if the player doesn't have it
    void OnSliderValueChange(float fValue); // fValue: the experience that the guardian is to get
    void UpdateExp_OutSide(int SinSuId);    // renews the numbers, if this guardian is shown
    void ClickMax();
    void ClickGrow(); // gives it

    // The server's answer to ClickGrow, with the guardian before and after. i32Result: 0 for a success; otherwise there
    // is no BeforeSinsuData.
    void ClickGrowResult(int i32Result, std::shared_ptr<SinSuData> BeforeSinsuData,
                         std::shared_ptr<SinSuData> AfterSinsuData);
    State E_State() const { return _e_State; }

    Ref<SuhoIcon> _suhoIcon;
    Ref<Text> _Text_Name, _Text_Level, _Text_ExpBar, _TextExpConsume, _Text_AfterPetExp;
    Ref<Slider_Animation> _slider_Animation_GrowExp;
    Ref<SceneObject> _slider_Animation_ExpBar; // the object that both bars lie in
    // The experience that the guardian has, and what it would have afterwards.
    Ref<Image> _slider_Animation_CurExpBar, _slider_Animation_AddExpBar;
    Ref<SceneObject> _Obj_GrowButton, _Obj_LevelUpEff_SuhoIcon, Obj_Consume;
    Ref<Image> _Image_Button;
    float fDeActiveLevelUpEffTime = 1; // seconds for which _Obj_LevelUpEff_SuhoIcon is shown

protected:
    void Created() override;

private:
    void UIReSet();
    void ShowGrowth(const SinSuData& guardian);
    // The key of a text that says why not; null when the guardian can get so much.
    const char* WhyNotGive(int amount) const;
    void OnGrowAnimEnd();
    void ShowLevelUp();
    Routine Grow(int before, int after);

    State _e_State;
    int exp = 0, need = 0; // of the shown guardian: what it has, and what its next star needs; 0 after the last star
    RunningRoutine growing;
};
