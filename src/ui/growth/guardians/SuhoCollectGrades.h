// Collections of guardians by grade: each step of a grade takes some of its guardians and gives a stat. They lie over
// the other collections, from whose page they are opened.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class SuhoIcon;
class RectTransform;
class Text;
class _TextData_SinsuCollect;
enum class SuhoBookListType : int32_t;

// A step.
class ListItem_Control_Suho_Collect : public Component {
public:
    void SetData(const _TextData_SinsuCollect& step);

    List<Ref<Text>> _TextArr_Explain; // its name, and what it gives
    Ref<SceneObject> _ObjNoneArchive; // covers it until it is reached
    Ref<SceneObject> Obj_Reached;
    List<Ref<SuhoIcon>> _SuhoCollectionsIcon;

    ListItem_Control_Suho_Collect() : Component(Steps::None) {}
};

// The steps of the grade that the window's list shows.
class Contol_Suho_Collect : public Component {
public:
    void Open();
    void Close() { Object().SetActive(false); }
    void ClickListType(int type); // all, or those that are reached or not

    List<Ref<::ListItem_Control_Suho_Collect>> ListItem_Control_Suho_Collect; // the first is copied for more
    Ref<Text> _Text_Ablity;                                                   // what all complete ones give
    List<Ref<SceneObject>> Check_ListType;
    List<Ref<Text>> Text_ListType;

    Contol_Suho_Collect() : Component(Steps::None) {}

private:
    void SetAllability();
    void ClickGrade(); // lists the steps

    SuhoBookListType _SuhoBookListType{};
};

// The steps of one grade.
class Control_Suho_CollectPreview : public UICon {
public:
    void SetOpen(int i32Grade);
    void ClickClose();

    List<Ref<::ListItem_Control_Suho_Collect>> ListItem_Control_Suho_Collect;
    Ref<Text> Text_Title;
    Ref<RectTransform> Frame;
};

// How far a grade is. Its steps give their stats together, or one by one.
class Suho_Collect_GradeProgress : public UICon {
public:
    void SetGrade(int i32Grade, const Color& BGColor);
    void ClickDetail(); // the other view
    int Grade() const { return _i32Grade; }

    Ref<Image> _Image_BG;
    Ref<Text> _Text_Name, Text_Progress, Text_EachGradeAllOption, Text_EachOption;
    Ref<Image> Image_Progress;
    Ref<SceneObject> _Obj_Suho_Collect_GradeProgress_StatNone;
    Ref<SceneObject> ScrollView_EachOption, _ScrollView_AllOption;

private:
    void SetCurGradeAllOption();

    int _i32Grade = -1; // none
};

// All grades, those of events last.
class Control_Suho_Collect_New : public Component {
public:
    void Open();
    void Close() { Object().SetActive(false); }
    void ClickPreview(int place); // the steps of that grade

    // Behind the blocks; the first one is for events.
    List<Color> Color_EachGrade{Color::Bytes(138, 122, 92), Color::Bytes(120, 120, 120), Color::Bytes(80, 130, 90),
                                Color::Bytes(80, 112, 156), Color::Bytes(126, 90, 164),  Color::Bytes(164, 80, 70),
                                Color::Bytes(166, 132, 62)};
    List<Ref<Suho_Collect_GradeProgress>> _List_suho_Collect_GradeProgresses;
    Ref<::Control_Suho_CollectPreview> Control_Suho_CollectPreview;

    Control_Suho_Collect_New() : Component(Steps::None) {}
};
