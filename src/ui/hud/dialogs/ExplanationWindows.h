// Windows that only explain: a text, a picture, the pages of the help, and the panel that other windows keep a
// question mark for.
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
    void SetMainConRectBase();                               // in the middle of the screen
    void SetMainConRectCopy(const Ref<RectTransform>& Data); // over a part of the window that asked for it

    Ref<Text> Text_Title, Text_Explain;
    Ref<RectTransform> MainCon;

private:
    void FitHeight();
};

// Pressing the picture leads on.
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

    Ref<Image> _Image_targetUI; // the picture of the page
    Ref<SceneObject> _Button_PrevPage, _Button_NextPage;
    List<Ref<Image>> _Image_DotList; // one for each page
    List<Ref<Text>> _Text_SubtabList;
    List<Ref<SceneObject>> _Obj_SubtabList, Image_SubTabSelected;
    List<Ref<Listitem_ToolTip>> _Listitem_ToolTipList;
    int curPage = 1, isubTabIndex = 0;

private:
    void SetSubTabName();
    void ShowPage(int pageNum);
    void SetDescription();
    const _TextData_UIToolTip* Subject(int tab) const; // null behind the last
};

// Takes its text from the table when it opens for the first time.
class Confirm_ExplanationInfo : public UICon {
public:
    void Open() override;

    Ref<Text> m_Text_Explain;
    std::string _Str_Explan; // the key of its text
};
