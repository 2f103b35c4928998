// Collections of guardians by grade. Each grade has several steps; a step needs certain guardians of the grade and
// gives a stat. These panels are opened from the page of the other collections, and lie over it.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class SuhoIcon;
class Text;
class _TextData_SinsuCollect;
enum class SuhoBookListType : int32_t;

// A row that shows one step.
class ListItem_Control_Suho_Collect : public Component {
public:
    void SetData(const _TextData_SinsuCollect& step);

    List<Ref<Text>> _TextArr_Explain; // the name of the step, and the stat that it gives
    Ref<SceneObject> _ObjNoneArchive; // darkens a step that isn't reached yet
    Ref<SceneObject> Obj_Reached;
    List<Ref<SuhoIcon>> _SuhoCollectionsIcon;

    ListItem_Control_Suho_Collect() : Component(Steps::None) {}
};

// The steps of the grade that is chosen in the window.
class Contol_Suho_Collect : public Component {
public:
    void Open();
    void Close() { Object().SetActive(false); }
    void ClickListType(int type); // lists all steps, only the reached ones, or only the others

    // The layout has only the first one; the others are copies.
    List<Ref<::ListItem_Control_Suho_Collect>> ListItem_Control_Suho_Collect;
    Ref<Text> _Text_Ablity; // the stats of all reached steps together
    List<Ref<SceneObject>> Check_ListType;
    List<Ref<Text>> Text_ListType;

    Contol_Suho_Collect() : Component(Steps::None) {}

private:
    void SetAllability();
    void ClickGrade(); // fills the list

    SuhoBookListType _SuhoBookListType{};
};

// All steps of one grade.
class Control_Suho_CollectPreview : public UICon {
public:
    void SetOpen(int i32Grade);
    void ClickClose();

    List<Ref<::ListItem_Control_Suho_Collect>> ListItem_Control_Suho_Collect;
    Ref<Text> Text_Title;
};

// What one step gives, in the block of its grade.
class ListItem_Control_Suho_Collect_Inner : public ListItem {
public:
    void Set(const _TextData_SinsuCollect& step);

    Ref<Text> _Text_Effect;
    Ref<SceneObject> _Obj_Cover; // darkens the ground of a step that isn't reached yet

private:
    void SetOnOff(bool bArchive);
};

// How many steps of a grade are reached. Shows the stats of all these steps together, or step by step.
class Suho_Collect_GradeProgress : public UICon {
public:
    void SetGrade(int i32Grade, const Color& BGColor);
    void ClickDetail(); // changes between these two views
    int Grade() const { return _i32Grade; }

    Ref<Image> _Image_BG;
    Ref<Text> _Text_Name, Text_Progress, Text_EachGradeAllOption;
    List<Ref<ListItem_Control_Suho_Collect_Inner>> List_ListItem_Control_Suho_Collects; // all but the first are copies
    Ref<Image> Image_Progress;
    Ref<SceneObject> _Obj_Suho_Collect_GradeProgress_StatNone;
    Ref<SceneObject> ScrollView_EachOption, _ScrollView_AllOption;

private:
    void SetCurGradeAllOption();
    void ShowEach(bool on);

    int _i32Grade = -1;     // -1: none
    bool showsEach = false; // the stats are shown step by step
};

// The progress of all grades; that of events comes last.
class Control_Suho_Collect_New : public Component {
public:
    void Open();
    void Close() { Object().SetActive(false); }
    void ClickPreview(int place); // shows the steps of the grade at this place

    static Color Color_EachGrade(int grade); // behind its block
    List<Ref<Suho_Collect_GradeProgress>> _List_suho_Collect_GradeProgresses;
    Ref<::Control_Suho_CollectPreview> Control_Suho_CollectPreview;

    Control_Suho_Collect_New() : Component(Steps::None) {}
};
