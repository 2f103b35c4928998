// The equipped zodiac stones and their stats. When all slots are filled, the player can choose a stone of the lowest
// equipped grade as his crest, whose stats count twice.
#pragma once

#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "ui/framework/ListItem.h"

class Button;
class Dropdown;
class Image;
class Text;
class UICon_ZodiacStone;
class ZodiacStoneIcon;
enum class RequestEnd;

// A row for a stone that can be the crest.
class ListItem_ZodiacGaho : public ListItem {
public:
    void SetText(const ZodiacEffectData& effectData);
    void ClickGaho();

    int iIndex = 0;
    Ref<Text> Text_Name, Text_Effect;
    Ref<SceneObject> Image_Selected;
};

// The list in which the player chooses his crest.
class ZodiacGahoSelect : public Component {
public:
    void SetCurrentGaho(const ZodiacEffectData* gaho); // the present crest; null for none
    void SetGahoList(const Dictionary<int, ZodiacEffectData>& zodiacList);
    void SelectGaho(int index);
    void Click_SelectButton();
    void Close();

    Ref<ListItem_ZodiacGaho> CurrentGaho;
    List<Ref<ListItem_ZodiacGaho>> List_Gaho; // the layout has only the first row; the others are copies
    Ref<Text> Text_None;
    int SelectGahoIdx = 0; // the chosen stone; 0: none

    ZodiacGahoSelect() : Component(Steps::None) {}
};

class ZodiacEffectCon : public Component {
public:
    void SetInfo();                                       // shows the equipped stones, their stats and the crest
    void SetGahoInfo();                                   // shows the crest, or that there is none
    void GahoRegistEffectOnOff();                         // plays the effect of a new crest
    void ClickSlotItem(const Ref<ZodiacStoneIcon>& icon); // frames this slot; null removes the frame
    void ClickSlot(int slot);
    void Click_ChangeGahoButton();
    enum Listed { StonesAndCrest, SlotLevels };
    void ClickEffectDropBox(Listed what);
    void ClickAutoSet();       // equips the best stone of each animal
    void AllAutoEquipResult(); // other stones are equipped
    // False while this is under way. Slots can't be pressed then, and the page can't be left.
    bool canAutoEquip() const { return !autoSetting.IsRunning(); }
    bool TellIfEquipping() const; // whether it is under way; tells the player so

    List<Ref<ZodiacStoneIcon>> List_Zodiac; // one for each slot
    List<Ref<SceneObject>> Image_Select_SlotItem;
    Ref<SceneObject> Obj_EffectView, Obj_GahoEffect, Obj_BackEffect;
    Ref<Text> Text_Effect, Text_Title, Text_GahoName, Text_GahoEffect, Text_NoGaho;
    Ref<Button> Button_ChangeGaho;
    Ref<Image> Image_ChangeGaho, Button_TakeAll;
    Ref<Dropdown> DropBox;
    Ref<ZodiacGahoSelect> SelectGahoCon;

    ZodiacEffectCon() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    bool IsEmpty() const; // whether no slot shows a stone
    void SetStones();
    void SetEffectText();
    enum class Below { Crest, NoCrest, SlotSet, NoSet };
    void ShowBelow(Below what); // what stands below the stats; the next two write its texts
    void SetGahoText(const ZodiacEffectData& effData);
    void SetSlotSetInfo(); // of the set that the slots' levels make
    Routine AutoSetting();
    Routine AutoSetRegist(); // shows the new stones one by one

    Dictionary<int, ZodiacEffectData> List_Gaho_Eff; // the stones that can be the crest
    int iMinGrade = 0;
    std::optional<ZodiacEffectData> CurrentGaho;
    RunningRoutine autoSetting;
    std::optional<RequestEnd> answered; // how the request for the best stones has ended; empty while it is under way
};
