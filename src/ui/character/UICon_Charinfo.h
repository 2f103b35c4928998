// The own character: what it is and wears, its stats, and the points that it can still spend on them. Points are only
// spent when the player applies them; until then the details show what they would change.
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
    static constexpr int Stats = 6; // of CHARACTER_STAT

    void Open() override; // closes it when it is shown
    void Close() override;

    // --- Showing anew
    void UpdateInfo();
    void StatUpdate();    // only the stats
    void ForgetLaidOut(); // the points not yet applied
    void SetCharInfoHp_Mp();
    void SetLevel();     // with its experience
    void CloseStatCon(); // the details, and the window with them

    // --- Spending points
    void StatPlus(CHARACTER_STAT stat);
    void StatMinus(CHARACTER_STAT stat);
    void StatMax(CHARACTER_STAT stat); // all that are left
    void ClickSuitedButton();          // proposes to spend them on the blows of the own class, and a third on its life
    void ClickResetButton();
    void ClickApplyButton();
    void StatDecision_ConfirmRecive(bool bConfirm);

    void Set_StatCon(int Index); // the page of the details
    void Click_InfoType();       // shows the figure, the details and all the rest anew

    Ref<Text> Text_Hp, Text_Mp, Text_BonusStat;
    Ref<Text> Text_PkGrade; // what the own standing brings
    Ref<Image> Image_PkGrade;
    Ref<Image> Image_Hp, Image_Shield, Image_Mp, _Image_StatCancel, Image_StatApply, Image_StatSuited;
    Ref<SceneObject> Character_Info, Image_Char;
    List<Ref<SceneObject>> Img_MainTabSelected;
    List<Ref<Text>> Text_DetailStatTab, Texts_Profile; // name, class, kills, power, tendency, times as a convict
    List<Ref<ListItem_Stat>> _StatList;                // by CHARACTER_STAT
    Ref<CharInfo_Ability> Ability_Level;
    Ref<UICon_StatInfo> StatCon;
    Ref<RectTransform> _Rect_EquipMent; // where the equipment stands

    Array<int, Stats> _OriginStats, _AddStats; // the server's, and the points not yet applied
    int _UseStat = 0;                          // the sum of these
    OwnFigures Dic_CharSpine;

private:
    int FreePoints() const;                       // that aren't laid out either
    void LayOut(CHARACTER_STAT stat, int points); // below 0 they are taken back
    void SetPlayerStat();
    void ResetStat();
    void ShowStat(CHARACTER_STAT stat);
    void ShowPoints();
    void Set_Profile();
};
