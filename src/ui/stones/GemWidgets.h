// The parts of the gem window: the icon, a place on a page, a row of the list, and the panels that describe a gem or
// compare two.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Control_Gem_Equip;
class Image;
class Text;
class UICon_Gem;
class _TextData_Gem;
struct GemData;

using GemRef = std::shared_ptr<GemData>;
constexpr int64_t NoGem = -1; // stands for the chosen gem while there is none; free places of a page have 0

class GemIcon : public Component {
public:
    void SetIcon(const GemRef& gemData); // null shows an empty place
    void SetGrade(int grade);

    Ref<Image> Image_Gem, Image_Bg, Image_BgEff;
    Ref<SceneObject> Image_Lock;
    Ref<Text> Text_Name;

    GemIcon() : Component(Steps::None) {}
};

class EquipSlot_Gem : public Component {
public:
    void Init(const GemRef& gemData, const Ref<Control_Gem_Equip>& page, int slot);
    void OnClick();

    Ref<GemIcon> gemIcon;
    Ref<Control_Gem_Equip> owner;
    int slotIdx = 0; // the place for gems of this colour, from 0

    EquipSlot_Gem() : Component(Steps::None) {}
};

class GemPageButton : public Component {
public:
    void Init(const Ref<Control_Gem_Equip>& page, int index);
    void SetSelect(int selectedPageIdx);
    void OnClick();

    Ref<SceneObject> Obj_PageBg;
    Ref<Text> Text_Page;
    Ref<Control_Gem_Equip> owner;
    int pageIdx = 0;

    GemPageButton() : Component(Steps::None) {}
};

class ListItem_Gem : public ListItem {
public:
    struct Marks {
        bool ShowsNew = false; // a dot on a new gem
        bool IsTicked = false;
        std::string Next; // what another press does
    };
    void Init(const GemRef& gemData, const Ref<UICon_Gem>& window, const Marks& marks);
    void OnClick();

    Ref<GemIcon> gemIcon;
    Ref<SceneObject> Obj_Badge, Obj_Check, Obj_Equipped;
    Ref<SceneObject> Obj_Center; // behind the text of Marks::Next
    Ref<Text> Text_Center;
    Ref<UICon_Gem> owner;
};

// What the buttons of the panels below do.
struct GemAnswers {
    std::function<void(bool on)> Equip, Lock;
    std::function<void()> AddSynthesis, Close;
};

// The buttons that both panels have.
class GemPanel : public Component {
public:
    void Close();
    void OnClickClose();
    void OnClickEquip(bool isEquip);
    void OnClickLock(bool isLock);

    Ref<SceneObject> Button_Lock, Button_Unlock;

protected:
    GemPanel() : Component(Steps::None) {}
    void Begin(const GemRef& gem, GemAnswers given); // opens the panel, whose buttons are about this gem
    GemAnswers answers;
};

// Describes one gem. Buttons without a function in GemAnswers are hidden.
class GemInfoCon : public GemPanel {
public:
    void Init(const GemRef& gemData, GemAnswers given);
    void OnClickAddSynthesis();
    void OnClickMainOptionProb() { ShowChances(true); }
    void OnClickSubOptionProb() { ShowChances(false); }

    Ref<GemIcon> gemIcon;
    Ref<Text> Text_MainStat, Text_MainValue, Text_SubStat, Text_SubValue;
    Ref<SceneObject> Button_Equip, Button_Dequip, Button_AddSynthesis;
    const _TextData_Gem* gemInfo = nullptr;

private:
    void ShowChances(bool isMain);
};

// What changes when one gem takes the place of another.
class GemCompareCon : public GemPanel {
public:
    void Init(const GemRef& before, const GemRef& after, GemAnswers given);

    Ref<GemIcon> gemIcon_Before, gemIcon_After;
    Ref<Text> Text_Before, Text_After;
};
