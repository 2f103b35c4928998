// The learned skills by their type, with all places of the bars beside them: those that can take the chosen skill light
// up, and a press puts it there.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/RowSelection.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class ItemIcon_New;
class ListItem_Skill;
class Text;
struct SkillData;
enum class SkillNews : int32_t;
enum class SkillType_New : int32_t;

class UICon_Skill : public UICon {
public:
    void Open() override;
    void Close() override;
    void UpdateInfo(); // skills or places have changed

    void ClickMainTap(int _Maintap); // _Maintap: a value of SkillType_New, up to ETC
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void ClickPresetListItem(int place);
    void SetSkillInfo();
    void BadGeUpdate(SkillNews what, int SkillIndex); // updates the dots of the skill's tab and row

    Ref<::InfinitScroll> InfinitScroll;
    Ref<ItemIcon_New> ItemIcon_NewSkill;
    Ref<Text> Text_Title, TextSkillName;
    List<Ref<Text>> ArrayTextSkillInfoIndex, ArrayTextSkillInfoValue; // lines about the chosen skill: names and values
    // First three places for each preset, one a type of skill; then two places a type for passive skills.
    List<Ref<ItemIcon_New>> _ArraySkillICon;
    List<Ref<Text>> Text_PassiveEffect; // what each pair of passive skills adds
    List<Ref<SceneObject>> SelectAbleEffect;
    List<Ref<Text>> Text_MainTap;
    List<Ref<SceneObject>> Text_MainTap_Badge;

    List<int> List_SkillIndex;
    int Selected_SkillID = 0, MainTap = 0;

private:
    enum class Line; // a line about the chosen skill
    static std::string ValueOf(Line line, const SkillData& held);
    void ReadList();
    void ShowTabBadges();
    void ShowLine(int line, bool on);
    void ShowPlaces();
    void MarkPlaces();

    RowSelection<int> selection;
    List<int> open; // places that take the chosen skill
};
