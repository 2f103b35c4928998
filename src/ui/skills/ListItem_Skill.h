// A row of the skill lists. Its window fills it; it shows by itself how the skill cools down, and passes presses on.
#pragma once

#include "engine/Math.h"
#include "ui/framework/ListItem.h"

class Image;
class Slider;
class Text;

class ListItem_Skill : public ListItem {
public:
    struct CoolTimeData {
        float _fEndTime = 0;    // in real time since the start
        float _fOriginTime = 0; // how long it is as a whole

        void SetCool(float fEndTime, float fOriginTime) { *this = {fEndTime, fOriginTime}; }
        float GetRemainTimePer() const; // the part that is left: 1 to 0
    };

    void Set_SkillCool(int i32SkillIndex); // starts its cool-downs anew; other than for a learned skill there are none
    void Off_SkillCool_Image();
    void SetSkillText(); // that it isn't learned yet, in the words of the own class, and how it can be
    void SetBadge();     // the dot of a new skill
    void ToNull();       // shows no skill and hides

    // Lets the gauge swing between two colours: one way in `duration` seconds, in steps of `smoothness`.
    void ColorCor(const Color& SColor, const Color& EColor, float smoothness, float duration);
    void StopLerpColor();

    void ClickListItem() override;
    void CLickBtn(); // to its training

    Ref<Text> TextSkillName, TextSkillExplain;
    Ref<SceneObject> _Obj_MaxLevel, _Obj_NonHasSkill;
    Ref<Text> _Text_NonHasSkill, Text_HowToLearn;
    Ref<Image> ImageSkillICon;
    Ref<Slider> _Slider_Exp;
    Ref<SceneObject> _SkillUpEff;
    Ref<SceneObject> Obj_Training; // leads there; where the list offers it
    Ref<Image> _Image_CoolTime_Own, _Image_CoolTime_Type, _Image_CoolTime_Whole;
    Ref<Image> _image_Badge;
    bool Need255 = false; // its window counts colours up to 255

    int SkillIndex = -1; // also its DataKey, by which lists of any rows find it
    int SkillLevel = 0;
    CoolTimeData _CoolTimeCon_Own, _CoolTimeCon_Type, _CoolTimeCon_Whole;

protected:
    void Disabled() override;

private:
    Routine Ie__CoolTime(CoolTimeData cool, Ref<Image> overlay);
    Routine LerpColor(Color from, Color to, float smoothness, float duration);

    RunningRoutine _Ie_CoolTime_Own, _Ie_CoolTime_Type, _Ie_CoolTime_Whole, _IE_GaugeColorChg;
};
