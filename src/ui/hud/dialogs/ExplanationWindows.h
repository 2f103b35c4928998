// Windows that only explain something: with a text, with a picture, the pages of the help, and the panel that other
// windows open with a question mark.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class RectTransform;
class Text;
class _TextData_UIToolTip;

class UICon_ConfirmWin_Explain : public DialogWindow {
public:
    using UICon::Open;
    void Open(const std::string& _String_Explain, const std::string& _String_Title);
    void SetMainConRectBase(); // puts the window in the middle of the screen
    // Puts the window over Data, a part of the window that has opened it.
    void SetMainConRectCopy(const Ref<RectTransform>& Data);

    Ref<Text> Text_Title, Text_Explain;
    Ref<RectTransform> MainCon;

private:
    void FitHeight();
};

// A large picture. When the player presses it, the caller's function runs and the window closes.
class UICon_ConfirmWin_Image_PopUp : public DialogWindow {
public:
    using UICon::Open;
    void Open(const std::string& strTitle, const std::string& strImageName, ON_ConfirmWin_Image_PopUp_Open dele);
    void ClickPopUp();

    Ref<Text> Text_Title;
    Ref<Image> _Image_Main;

private:
    ON_ConfirmWin_Image_PopUp_Open _delegate;
};

class Listitem_ToolTip : public ListItem {
public:
    void SetDescription(const std::string& description, const std::string& imageName);

    Ref<Text> _Text_description;
    Ref<Image> _Image_Number;
};

// The help: a tab for each subject, each with some pages of a picture and its explanation.
class UICon_ConfirmWin_ToolTip : public UICon {
public:
    void Open() override;
    void ClickSubTab(int tab);
    void ClickPrevPage() { ShowPage(curPage - 1); }
    void ClickNextPage() { ShowPage(curPage + 1); }

    Ref<Image> _Image_targetUI; // the picture of the page that is shown
    Ref<SceneObject> _Button_PrevPage, _Button_NextPage;
    List<Ref<Image>> _Image_DotList; // one dot for each page
    List<Ref<Text>> _Text_SubtabList;
    List<Ref<SceneObject>> _Obj_SubtabList, Image_SubTabSelected;
    List<Ref<Listitem_ToolTip>> _Listitem_ToolTipList;
    int curPage = 1, isubTabIndex = 0;

private:
    void SetSubTabName();
    void ShowPage(int pageNum);
    void SetDescription();
    const _TextData_UIToolTip* Subject(int tab) const; // null if the table has no such tab
};

// An explanation within another window. Its text comes from the table when it opens for the first time.
class Confirm_ExplanationInfo : public UICon {
public:
    void Open() override;

    Ref<Text> m_Text_Explain;
    std::string _Str_Explan; // the key of the text in the table
};
