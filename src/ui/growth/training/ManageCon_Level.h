// The page for the grade of a training centre, and for the stats that it gives.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/GrowthLimits.h"

class Button;
class Control_Training_Manage;
class Image;
class Text;
enum class enum_CostType : int32_t;

class ManageCon_Level : public Component {
public:
    void SetManage_Level(int _Int32TID); // TID: the number of a centre
    void ClickGradeUp();
    void ClickStatInit();                 // takes all raised stats back
    void ClickStatUp(int _Int32StatType); // _Int32StatType: from 1, as in TextData_TrainingCenter
    // The experience that a grade takes: a point for each second of training. _Int32Scale: how many places it has.
    static int GetMaxExp(int _Int32Scale) { return Limits::HoursForCentreGrade(_Int32Scale) * 3600; }

    Ref<Control_Training_Manage> Control_Training_Manage_;
    Ref<Text> Text_Training_Grade, Text_Training_Exp, Text_CostTitle, Text_Training_GradeUpCost, Text_GradeMaintainTime,
        Text_GradeMaintainExp, Text_Training_RemainStat, Text_ResetPrice, Text_TrainingCenter_Stat_Pow,
        Text_TrainingCenter_Stat_Con, Text_TrainingCenter_Stat_Agility, Text_TrainingCenter_Stat_Technic;
    Ref<Image> Image_Training_Exp, Image_GradeMaintainExp, Image_Training_GradeUpCostType, Button_GradeUp;
    Ref<SceneObject> Button_Reset;
    Ref<Button> Button_pluse_Pow, Button_plus_Con, Button_plus_Agility, Button_plus_Technic;
    Ref<SceneObject> _ObjLock_Button_StatUp; // some layouts lack these two
    Ref<Text> _Text_BottomExplain;
    int Int32_ManageTID = 0;

    ManageCon_Level() : Component(Steps::None) {}

private:
    void ShowGrade(int wholeExperience);
    void ShowUpkeep(int wholeExperience);
    void ShowRaising(); // shows whether stats can be raised
    void StatInit_ConfirmRecive();
};
