// Founds a clan: the player chooses its name, its introduction, how others join it, and one of the ready-made marks.
#pragma once

#include "engine/Containers.h"
#include "ui/clans/Control_MunpaMark.h"

class Image;
class InputField;
class Text;

class MunpaFoundationCon : public UICon {
public:
    void Open() override;
    void SetMark();   // begins anew, but the introduction stays as the player has typed it
    void ShowTerms(); // the level and the money that it takes, and whether the player has both
    void OpenSound() override {}
    void ClickJoinSetting(int iJoinSetting); // iJoinSetting: a value of ClanJoining
    void MarkSelect(const ListItem_Munpa_Mark& row);
    // Tells the player if it is too short for a clan's name.
    static bool RefusesShortName(const std::string& name);
    void ClickFoundation(); // checks what was typed, and asks whether the player wants to pay

    Ref<InputField> InputField_Name, InputField_Notice;
    Ref<Text> Text_NeedLevel, Text_FoundationCoin;
    Ref<Image> Button_Foundation;
    List<Ref<ListItem_Munpa_Mark>> list_ListItem_Munpa_Mark;
    Ref<Image> Image_SelectedMark, Image_SelectedMarkBg;
    List<Ref<SceneObject>> JoinSetting_Image;
    List<Ref<Text>> JoinSetting_Text;

private:
    void ShowJoinSetting();
    void MunpaFoundation_ConfirmRecive(bool bConfirm);

    int iMunpaMark = 0; // the MarkIDX of the chosen mark
    int iJoin = 0;      // how others join: a value of ClanJoining
};
