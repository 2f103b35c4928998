// The base of windows that list chances: a title, tabs (more are copied when a window needs them) and a list.
// GradeProbabilityWindow also has a tab for each grade, with the grade's chance.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;

class ProbabilityWindow : public UICon {
public:
    virtual void ClickSubTab(int /*index*/) {}

    Ref<Text> _Text_Title;
    List<Ref<Text>> _Text_SubTabList; // each label lies on its button
    List<Ref<SceneObject>> _Obj_SubTab_Selected;
    Ref<InfinitScroll> infinitScroll;

protected:
    void Created() override;
    void ShowSubTabs(const List<std::string>& names);
    void MarkSubTab(int tab); // tab: a negative number marks no tab
    Ref<SceneObject> SubTab(int tab) const;

private:
    void BindSubTab(int tab);
};

class GradeProbabilityWindow : public ProbabilityWindow {
public:
    virtual void ClickRankTab(int iRankTabIndex) = 0;

    List<Ref<SceneObject>> _Obj_RankTab, _Obj_RankTab_Selected;
    List<Ref<Text>> _Text_RankType, _Text_RankProb;

protected:
    struct Share {
        int Grade;
        std::string Name;
        float Part;
    };
    void ShowGrades(const List<Share>& shares);
    void MarkGrade(int tab);

private:
    void WriteGrade(int tab, bool isChosen);
    List<Share> shown;
};
