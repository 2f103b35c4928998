/*
 * Fills the windows that explain something, from texts and pictures that the caller names or from
 * tables. The text window takes its text first and then fits its height to it; it can afterwards
 * be laid over a part of another window. In the help, a click on a tab stores the subject and goes
 * to its first page, and the page buttons move on from curPage. Both ways end in ShowPage, which
 * draws the whole page from these two numbers.
 */
#include "ui/hud/dialogs/ExplanationWindows.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ExplanationInfo.h"
#include "tables/TextData_UIToolTip.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"

COMPONENT(UICon_ConfirmWin_Explain, DialogWindow, FIELDS(Text_Title, Text_Explain, MainCon), ACTIONS())
COMPONENT(UICon_ConfirmWin_Image_PopUp, DialogWindow, FIELDS(Text_Title, _Image_Main), ACTIONS(ClickPopUp))
COMPONENT(Listitem_ToolTip, ListItem, FIELDS(_Text_description, _Image_Number), ACTIONS())
COMPONENT(UICon_ConfirmWin_ToolTip, UICon,
          FIELDS(_Image_targetUI, _Button_PrevPage, _Button_NextPage, _Image_DotList, _Text_SubtabList, _Obj_SubtabList,
                 Image_SubTabSelected, _Listitem_ToolTipList),
          ACTIONS(ClickSubTab, ClickPrevPage, ClickNextPage))
COMPONENT(Confirm_ExplanationInfo, UICon, FIELDS(m_Text_Explain, _Str_Explan), ACTIONS())

// --- A text

void UICon_ConfirmWin_Explain::Open(const std::string& _String_Explain, const std::string& _String_Title) {
    Open();
    Text_Title->SetText(_String_Title);
    Text_Explain->SetText(_String_Explain);
    if (const auto scroll = Object().GetComponentInChildren<ScrollView>(true)) scroll->SetVerticalPosition(1);
    // Comes after the text is set, since the height of the window is measured from it.
    SetMainConRectBase();
}
void UICon_ConfirmWin_Explain::SetMainConRectBase() {
    constexpr Vector2 Middle{0.5f, 0.5f}, Largest{800, 700};
    MainCon->SetPivot(Middle);
    MainCon->SetAnchor(Middle);
    MainCon->SetMeasuredSize(Largest);
    MainCon->Object().SetLocalScale(Vector3::One);
    FitHeight();
    // FitHeight has moved the window to hold its upper edge. This centres it again with its new
    // height.
    MainCon->SetAnchoredPosition({0, 0});
}
// Makes the window lower if its text leaves room. Its upper edge stays where it is.
void UICon_ConfirmWin_Explain::FitHeight() {
    constexpr float Around = 200, Least = 280;
    MainCon->RebuildNow(); // the number of lines depends on the width of the window
    const float height = MainCon->Height(), needed = std::max(Text_Explain->PreferredHeight() + Around, Least);
    if (needed >= height) return;
    MainCon->SetHeight(needed);
    // A window 700 high whose text needs 300 becomes 500 high. With its pivot in the middle it
    // would lose 100 above and below, so it moves up by 200 * (1 - 0.5) = 100.
    MainCon->SetAnchoredPosition(MainCon->AnchoredPosition() +
                                 Vector2{0, (height - needed) * (1 - MainCon->Pivot().Y)});
}
void UICon_ConfirmWin_Explain::SetMainConRectCopy(const Ref<RectTransform>& Data) {
    MainCon->SetPivot(Data->Pivot());
    MainCon->SetAnchor({0.5f, 0.5f});
    MainCon->SetMeasuredSize(Data->MeasuredSize());
    MainCon->Object().SetLocalScale(Data->Object().LocalScale());
    // The position is that of the pivot, so both have to be copied for the window to cover Data.
    // FitHeight follows, as it starts from the copied height.
    MainCon->Object().SetPosition(Data->Object().Position());
    FitHeight();
}

// --- A picture

void UICon_ConfirmWin_Image_PopUp::Open(const std::string& strTitle, const std::string& strImageName,
                                        ON_ConfirmWin_Image_PopUp_Open dele) {
    Open();
    Text_Title->SetText(strTitle);
    _Image_Main->SetSprite(UIManager::instance->GetSprite(strImageName, AtlasType::BundleUIAtlas));
    _delegate = std::move(dele);
}
void UICon_ConfirmWin_Image_PopUp::ClickPopUp() {
    // Calls a copy, so that the function stays alive even if it gives this window another
    // _delegate while it runs. An empty one is skipped.
    if (const ON_ConfirmWin_Image_PopUp_Open call = _delegate) call();
    Close();
}

// --- The help

void Listitem_ToolTip::SetDescription(const std::string& description, const std::string& imageName) {
    _Text_description->SetText(description);
    _Image_Number->SetSprite(UIManager::instance->GetSprite(imageName, AtlasType::BundleIconAtlas));
}

const _TextData_UIToolTip* UICon_ConfirmWin_ToolTip::Subject(int tab) const {
    return TextDataHolder::GetTextData_UIToolTip().m_dicTextData_UIToolTipInfo.Get(tab);
}

void UICon_ConfirmWin_ToolTip::Open() {
    SetSubTabName();
    // The help starts at the first subject again, whatever was shown before, and is filled before
    // it comes into view.
    ClickSubTab(0);
    UICon::Open();
}

void UICon_ConfirmWin_ToolTip::SetSubTabName() {
    for (int i = 0; i < _Obj_SubtabList.Count(); ++i) {
        const _TextData_UIToolTip* subject = Subject(i);
        _Obj_SubtabList[i]->SetActive(subject != nullptr);
        // The place of the tab finds the subject, but its name is looked up by the subject's own
        // iUIIndex.
        if (subject) _Text_SubtabList[i]->SetText(Words(fmt::format("UI.ToolTip.SubTab.{}", subject->iUIIndex)));
    }
}

void UICon_ConfirmWin_ToolTip::ClickSubTab(int tab) {
    for (int i = 0; i < _Text_SubtabList.Count(); ++i) {
        PaintTab(_Text_SubtabList[i], i == tab);
        Image_SubTabSelected[i]->SetActive(i == tab);
    }
    // Has to be set before ShowPage, which finds the subject by it. If there is none, the former
    // page stays.
    isubTabIndex = tab;
    ShowPage(1);
}

void UICon_ConfirmWin_ToolTip::ShowPage(int pageNum) {
    UIManager& windows = *UIManager::instance;
    const _TextData_UIToolTip* subject = Subject(isubTabIndex);
    if (!subject) return;
    // Pages count from 1. The page buttons don't check the range; it is kept by hiding them at the
    // first and the last page, below.
    curPage = pageNum;
    for (int i = 0; i < _Image_DotList.Count(); ++i) {
        _Image_DotList[i]->Object().SetActive(i < subject->iPageCount);
        const char* dot = i + 1 == pageNum ? "Icon_ToolTip_On" : "Icon_ToolTip_Off";
        _Image_DotList[i]->SetSprite(windows.GetSprite(dot, AtlasType::BundleIconAtlas));
    }
    _Image_targetUI->SetSprite(
        windows.GetSprite(fmt::format("{}{}", subject->strImageName, pageNum), AtlasType::BundleUIAtlas));
    SetDescription();
    _Button_PrevPage->SetActive(pageNum > 1);
    _Button_NextPage->SetActive(pageNum < subject->iPageCount);
}

void UICon_ConfirmWin_ToolTip::SetDescription() {
    const std::string key = fmt::format("UI.ToolTip.Des.{}.{}", Subject(isubTabIndex)->iUIIndex, curPage);
    // One text holds all lines of a page, with a slash between them. "a/b" fills the first two
    // rows, with the pictures for 1 and 2, and hides the others. Lines beyond the last row are
    // dropped.
    const List<std::string> lines = Split(Words(key), "/");
    for (int i = 0; i < _Listitem_ToolTipList.Count(); ++i) {
        _Listitem_ToolTipList[i]->Object().SetActive(i < lines.Count());
        if (i < lines.Count())
            _Listitem_ToolTipList[i]->SetDescription(lines[i], fmt::format("Icon_ToolTip_No_{}", i + 1));
    }
}

// --- The panel of another window

void Confirm_ExplanationInfo::Open() {
    UICon::Open();
    const auto& texts = TextDataHolder::GetTextData_ExplanationInfo().m_dicTextData_ExplanationInfo;
    const _TextData_ExplanationInfo* text = texts.Get(_Str_Explan);
    // A label that already has a text keeps it, so later openings change nothing. A line break is
    // written as | in the table.
    if (text && m_Text_Explain->GetText().empty()) m_Text_Explain->SetText(ReplaceAll(text->_Str_Msg, "|", "\n"));
}
