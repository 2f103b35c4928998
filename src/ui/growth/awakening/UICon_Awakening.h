// The awakening of the character: a tab for each awakening, and one for each of its pages.
#pragma once

#include "ui/framework/UICon.h"

class Button;
class Control_Awakening_Awake;
class Image;
class Text;

// A main tab. The layout has only the first one; the others are copies.
class UI_MainTabSet : public Component {
public:
    Ref<Text> _Text_MainTab;
    Ref<Button> _Button_MainTab;
    Ref<SceneObject> _GObj_Slash; // separates this tab from the next one
    int _i32DataKey = 0;          // the number of the awakening, from 1

    UI_MainTabSet() : Component(Steps::None) {}
};

class UI_Awakening_SubTab : public Component {
public:
    Ref<Image> _Image;
    Ref<Text> _Text_Name;
    Ref<Button> _Button_Tab;
    int _i32DataKey = 0; // the number of the page within its awakening

    UI_Awakening_SubTab() : Component(Steps::None) {}
};

class UICon_Awakening : public UICon {
public:
    void Open() override;
    void Close() override;
    void OnClickMainTab(int i32ClickMainTab); // opens this awakening, from 1, at its first page
    void OnClickSubTab(int i32ClickSubTab);   // opens a page of this awakening, unless a try is being shown
    void OnClickSubTabProcess(int i32ClickMainTab, int i32ClickSubTab);     // opens the page in any case
    void ReserveServer_AwakeningResult(bool isOpen, int i32TryedNodeIndex); // the server's answer to a try
    void OnClickHelp();

    Ref<Control_Awakening_Awake> control_Awakening_Awake;
    List<Ref<UI_MainTabSet>> _List_UI_MainTabSet;
    List<Ref<UI_Awakening_SubTab>> _List_UI_SubTabSet;
    int _i32ClickMainTab = 0;

private:
    void Init();
    bool TellIfBusy(const char* key); // true, with this message, while a try is being shown
    bool bInit = false;
};
