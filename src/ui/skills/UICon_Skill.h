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

    void ClickMainTap(int _Maintap); // the first types of SkillType_New
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void ClickPresetListItem(int place);
    void SetSkillInfo();
    void BadGeUpdate(SkillNews what, int SkillIndex); // the dots of its tab and its row

    Ref<::InfinitScroll> InfinitScroll;
    Ref<ItemIcon_New> ItemIcon_NewSkill;
    Ref<Text> Text_Title, TextSkillName;
    List<Ref<Text>> ArrayTextSkillInfoIndex, ArrayTextSkillInfoValue; // lines about the chosen skill: names and values
    // Three places of each preset, one a type; then two a type for skills that are always on.
    List<Ref<ItemIcon_New>> _ArraySkillICon;
    List<Ref<Text>> Text_PassiveEffect; // of each such two
    List<Ref<SceneObject>> SelectAbleEffect;
    List<Ref<Text>> Text_MainTap;
    List<Ref<SceneObject>> Text_MainTap_Badge;

    List<int> List_SkillIndex;
    int Selected_SkillID = 0, MainTap = 0;

private:
    enum class Line; // what can be told of a skill
    static std::string ValueOf(Line line, const SkillData& held);
    void ReadList();
    void ShowTabBadges();
    void ShowLine(int line, bool on);
    void ShowPlaces();
    void MarkPlaces();

    RowSelection<int> selection;
    List<int> open; // places that take the chosen skill
};
