// A row in a list of skills. The window with the list fills it; the row itself shows how the skill cools down, and
// passes presses on to the window.
#pragma once

#include "engine/Math.h"
#include "ui/framework/ListItem.h"

class Image;
class Slider;
class Text;

class ListItem_Skill : public ListItem {
public:
    struct CoolTimeData {
        float _fEndTime = 0;    // in seconds, by Clock::RealTime()
        float _fOriginTime = 0; // the whole cool-down in seconds

        void SetCool(float fEndTime, float fOriginTime) { *this = {fEndTime, fOriginTime}; }
        float GetRemainTimePer() const; // the part that is still left, from 1 down to 0
    };

    void SetSkill(int skill, int level);   // which one the row shows
    void Set_SkillCool(int i32SkillIndex); // shows the cool-downs of a learned skill; hides them for any other
    void Off_SkillCool_Image();
    void SetSkillText(); // says that the skill isn't learned yet, and how to learn it
    void SetBadge();     // shows a dot on a new skill
    void ToNull();       // shows no skill and hides

    // Lets the gauge swing between two colours: one way in `duration` seconds, in steps of `smoothness`.
    void ColorCor(const Color& SColor, const Color& EColor, float smoothness, float duration);
    void StopLerpColor();

    void ClickListItem() override;
    void CLickBtn(); // opens the window that trains skills

    Ref<Text> TextSkillName, TextSkillExplain;
    Ref<SceneObject> _Obj_MaxLevel, _Obj_NonHasSkill;
    Ref<Text> _Text_NonHasSkill, Text_HowToLearn;
    Ref<Image> ImageSkillICon;
    Ref<Slider> _Slider_Exp;
    Ref<SceneObject> _SkillUpEff;
    Ref<SceneObject> Obj_Training; // the button for that; some lists have none
    Ref<Image> _Image_CoolTime_Own, _Image_CoolTime_Type, _Image_CoolTime_Whole;
    Ref<Image> _image_Badge;
    bool Need255 = false; // the parts of ColorCor's colours go up to 255, not to 1

    int SkillIndex = -1; // the shown skill, -1 without one; SetSkill gives DataKey the same number
    int SkillLevel = 0;

protected:
    void Disabled() override;

private:
    // Shrinks the cover of a cool-down until that is over.
    Routine Ie__CoolTime(const CoolTimeData* cool, Ref<Image> overlay);
    Routine LerpColor(Color from, Color to, float smoothness, float duration);

    CoolTimeData _CoolTimeCon_Own, _CoolTimeCon_Type, _CoolTimeCon_Whole;
    RunningRoutine _Ie_CoolTime_Own, _Ie_CoolTime_Type, _Ie_CoolTime_Whole;
    struct Overlay { // the cover of one cool-down, with the routine that shrinks it
        const CoolTimeData& Time;
        RunningRoutine& Running;
        const Ref<Image>& Cover;
    };
    // For the skill's own cool-down, that of skills of its kind, and the pause after any skill.
    std::array<Overlay, 3> Overlays() {
        return {{{_CoolTimeCon_Own, _Ie_CoolTime_Own, _Image_CoolTime_Own},
                 {_CoolTimeCon_Type, _Ie_CoolTime_Type, _Image_CoolTime_Type},
                 {_CoolTimeCon_Whole, _Ie_CoolTime_Whole, _Image_CoolTime_Whole}}};
    }
    RunningRoutine _IE_GaugeColorChg;
};
