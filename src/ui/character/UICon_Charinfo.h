// The window for the player's character: its equipment, its stats, and the points that the player can still spend on
// them. He first assigns the points and sees what they would change; they are only spent when he applies them.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"
#include "ui/items/EquipParts.h"

class CharInfo_Ability;
class Image;
class ListItem_Stat;
class RectTransform;
class Text;
class UICon_StatInfo;
enum class CHARACTER_STAT : int32_t;

class UICon_Charinfo : public UICon {
public:
    static constexpr int Stats = 6; // the number of stats in CHARACTER_STAT

    void Open() override; // a second call closes the window
    void Close() override;

    // --- Updating
    void UpdateInfo();
    void StatUpdate();     // only the stats
    void ForgetAssigned(); // drops the assigned points that aren't applied yet
    void SetCharInfoHp_Mp();
    void SetLevel();     // the level, and its experience
    void CloseStatCon(); // closes the details together with the window

    // --- Spending points
    void StatPlus(CHARACTER_STAT stat);
    void StatMinus(CHARACTER_STAT stat);
    void StatMax(CHARACTER_STAT stat); // assigns all free points to this stat
    void ClickResetButton();
    void ClickApplyButton();
    void StatDecision_ConfirmRecive(bool bConfirm);

    void Set_StatCon(int Index); // Index: the page of the details, from 0
    void Click_InfoType();       // updates the whole window
    void ClickPreSet(int iset);  // asks the server for that equipment set, from 0

    Ref<Text> Text_Hp, Text_Mp, Text_BonusStat;
    Ref<Text> Text_PkGrade; // says what the player's rank as a villain or a good man means
    Ref<Image> Image_PkGrade;
    Ref<Image> Image_Hp, Image_Shield, Image_Mp, _Image_StatCancel, Image_StatApply;
    Ref<SceneObject> Character_Info, Image_Char;
    List<Ref<SceneObject>> Img_MainTabSelected;
    List<Ref<Text>> Text_DetailStatTab;
    List<Ref<Text>> Texts_Profile;      // name, class, kills, power, tendency, times as a convict
    List<Ref<ListItem_Stat>> _StatList; // one for each CHARACTER_STAT
    Ref<CharInfo_Ability> Ability_Level;
    Ref<UICon_StatInfo> StatCon;
    Ref<RectTransform> _Rect_EquipMent; // the place for the equipment

    // _OriginStats: the stats from the server; _AddStats: the assigned points that aren't applied yet
    Array<int, Stats> _OriginStats, _AddStats;
    OwnFigures Dic_CharSpine;

private:
    int _UseStat() const;                         // how many points are assigned
    int FreePoints() const;                       // points that are neither spent nor assigned
    void Assign(CHARACTER_STAT stat, int points); // assigns points to a stat; a negative number takes them back
    void SetPlayerStat();
    void ResetStat(); // shows the stats and the points
    void Set_Profile();
};
