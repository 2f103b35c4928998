#include "ui/clans/Control_MunpaMarkChange.h"

#include "engine/Files.h"
#include "engine/TextTools.h"
#include "engine/draw/SpriteArt.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/ClanMark.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "tables/clans/TextData_MunpaMarkColorInfo.h"
#include "ui/clans/Control_MunpaMark.h"
#include "ui/clans/ImageUploader.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"

COMPONENT(ListItem_MunpaMarkColor, ListItem, FIELDS(Img_ColorImage), ACTIONS(ClickColor))
COMPONENT(Control_MunpaMarkChange, UICon,
          FIELDS(SelectCon, SelectMarkCon, SelectMarkBgCon, CustomCon, CustomConBtn, MarkConfirmCon, List_MarkInner,
                 List_MarkOutline, List_Colors, Obj_SelectMark, Obj_SelectColor, Img_ConfirmInner, Img_ConfirmOutline,
                 Obj_ResultMark, Obj_ResultFlag, Img_ResultMarkInner, Img_ResultMarkOutline, Img_ResultFlagInner,
                 Img_ResultFlagOutline, displayImage, Obj_InfoText, control_ReadyMarks, Img_Found, Btn_Back,
                 Btn_Confirm, Text_Confirm, Whole, Img_WholeInner, Img_WholeOutline, Obj_SampleTab),
          ACTIONS(ClickInnerMark, ClickOutlineMark, ClickShowFlagSample, ClickReadyMarks, ClickConfirm,
                  ClickCustomImage, ClickSelectGalleryImage, ClickFound, ClickBack, Close))

namespace {
constexpr int PictureSide = 256;

void PutOnto(const Ref<SceneObject>& mark, SceneObject& target) {
    mark->SetParent(&target, Keep::Local);
    mark->SetLocalPosition(Vector3::Zero);
    mark->SetLocalScale(Vector3::One);
    mark->SetActive(true);
}
void CopyLook(const Ref<Image>& from, const Ref<Image>& to) {
    to->SetSprite(from->GetSprite());
    to->SetColor(from->GetColor());
}
// The size stands at a fixed place in every PNG.
bool IsPngOfSide(std::string_view data, uint32_t side) {
    constexpr std::string_view Signature = "\x89PNG\r\n\x1a\n";
    constexpr size_t Width = 16, Height = 20, Header = 24;
    if (data.size() < Header || !data.starts_with(Signature)) return false;
    const auto number = [&](size_t at) { // of four bytes, the highest first
        uint32_t value = 0;
        for (const char byte : data.substr(at, sizeof value)) value = value << 8 | static_cast<uint8_t>(byte);
        return value;
    };
    return number(Width) == side && number(Height) == side;
}
} // namespace

void ListItem_MunpaMarkColor::ClickColor() {
    UICon_Munpa::Window().MunpaManageCon->control_MunpaMark->SelectColor(*this);
}

void Control_MunpaMarkChange::Open() {
    Reset();
    if (const auto* level =
            TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.Get(Game().munpa_Level))
        ShowPart(CustomConBtn, !DEFINE_URL::munpa_upload_url.empty() && level->Opens(level->OwnPicture));
    ShowColors();
    UICon::Open();
    ClickInnerMark(1);
    TickColor();
}
void Control_MunpaMarkChange::Close() {
    Reset();
    isCustom = false;
    UICon::Close();
}
// Only the last step ends. A picture must be chosen before it goes on; pressed sooner, it says so.
void Control_MunpaMarkChange::ShowConfirm() {
    SetLit(Btn_Confirm, !IsShown(CustomCon) || IsShown(displayImage));
    enum { GoesOn, Ends };
    ShowPart(Text_Confirm[GoesOn], !IsShown(MarkConfirmCon));
    ShowPart(Text_Confirm[Ends], IsShown(MarkConfirmCon));
}
void Control_MunpaMarkChange::Reset() {
    imagePath.clear();
    ShowPart(SelectCon, true);
    ShowPart(SelectMarkCon, true);
    ShowPart(CustomCon, false);
    ShowPart(SelectMarkBgCon, false);
    ShowPart(MarkConfirmCon, false);
    ShowPart(Obj_SelectColor, false);
    ShowPart(control_ReadyMarks, false);
    ShowPart(Btn_Back, false);
    ClickShowFlagSample(false);
    UIManager::instance->Select_ListItem(nullptr);
    iCurrentMarkIdx = iCurrentMarkBgIdx = iCurrentMarkColorIdx = iCurrentMarkBgColorIdx = 1;
    Tint();
    ShowConfirm();
}
void Control_MunpaMarkChange::ShowColors() {
    const auto colors = TextDataHolder::GetTextData_MunpaMarkColorInfo().m_dicTextData_MunpaMarkColorInfo.Values();
    ShowRows(List_Colors, colors.Count(), [&](int i, ListItem_MunpaMarkColor& cell) {
        cell.iIndex = colors[i]->iIndex;
        cell.Img_ColorImage->SetColor(ClanMark::ColorOf(cell.iIndex));
    });
}
void Control_MunpaMarkChange::TickColor() {
    const int chosen = IsShown(SelectMarkCon) ? iCurrentMarkColorIdx : iCurrentMarkBgColorIdx;
    for (const Ref<ListItem_MunpaMarkColor>& cell : List_Colors)
        if (IsShown(cell) && cell->iIndex == chosen) PutOnto(Obj_SelectColor, cell->Object());
}
// The choices show the chosen colours.
void Control_MunpaMarkChange::Tint() {
    for (const Ref<Image>& mark : List_MarkInner) mark->SetColor(ClanMark::ColorOf(iCurrentMarkColorIdx));
    for (const Ref<Image>& mark : List_MarkOutline) mark->SetColor(ClanMark::ColorOf(iCurrentMarkBgColorIdx));
    ShowWhole();
}
void Control_MunpaMarkChange::ShowWhole() {
    const int inner = iCurrentMarkIdx - 1, outline = iCurrentMarkBgIdx - 1;
    ShowPart(Whole, IsShown(SelectCon) && List_MarkInner.Has(inner) && List_MarkOutline.Has(outline));
    if (!IsShown(Whole)) return;
    CopyLook(List_MarkInner[inner], Img_WholeInner);
    CopyLook(List_MarkOutline[outline], Img_WholeOutline);
}

void Control_MunpaMarkChange::ClickInnerMark(int index) {
    if (List_MarkInner.Has(index - 1)) PutOnto(Obj_SelectMark, List_MarkInner[index - 1]->Object());
    iCurrentMarkIdx = index;
    ShowWhole();
}
void Control_MunpaMarkChange::ClickOutlineMark(int index) {
    if (List_MarkOutline.Has(index - 1)) PutOnto(Obj_SelectMark, List_MarkOutline[index - 1]->Object());
    iCurrentMarkBgIdx = index;
    ShowWhole();
}
void Control_MunpaMarkChange::SelectColor(const ListItem_MunpaMarkColor& listItem) {
    PutOnto(Obj_SelectColor, listItem.Object());
    if (SelectMarkCon->ActiveInHierarchy())
        iCurrentMarkColorIdx = listItem.iIndex;
    else if (SelectMarkBgCon->ActiveInHierarchy())
        iCurrentMarkBgColorIdx = listItem.iIndex;
    Tint();
}

// --- Steps
Control_MunpaMarkChange::Step Control_MunpaMarkChange::Shown() const {
    if (IsShown(MarkConfirmCon)) return Step::Whole;
    if (IsShown(CustomCon)) return Step::Picture;
    return IsShown(SelectMarkBgCon) ? Step::Border : Step::Symbol;
}

void Control_MunpaMarkChange::ClickReadyMarks() {
    control_ReadyMarks->Open();
}
static void TellOwnPicture(bool isTaken) {
    GameScreen::Toast(GameMain::GetAutoTranslate(isTaken ? "ImageUploader.ClickUploadBtn.331.52"
                                                         : "ImageUploader.ClickUploadBtn.335.52"),
                      isTaken);
    UICon_Munpa::Window().MunpaManageCon->control_MunpaMark->Close();
    if (isTaken) Game().networkMain->GetMunpaInfo(0); // it names the new picture
}
void Control_MunpaMarkChange::ClickConfirm() {
    switch (Shown()) {
    case Step::Whole:
        if (isCustom)
            ImageUploader::Initialize()->ClickUploadBtn(imagePath, &TellOwnPicture);
        else
            Game().networkMain->ChangeMunpaSymbol(iCurrentMarkIdx, iCurrentMarkBgIdx, iCurrentMarkColorIdx,
                                                  iCurrentMarkBgColorIdx);
        break;
    case Step::Picture:
        isCustom = IsShown(displayImage);
        if (!isCustom) return ToastWords("Control_MunpaMarkChange.ClickConfirm.351.64");
        ShowPart(CustomCon, false);
        SetConfirmIcon();
        break;
    case Step::Border:
        ShowPart(SelectCon, false);
        isCustom = false;
        SetConfirmIcon();
        break;
    case Step::Symbol:
        ShowPart(SelectMarkCon, false);
        ShowPart(SelectMarkBgCon, true);
        TickColor();
        ClickOutlineMark(1);
        break;
    }
    ShowPart(Btn_Back, true);
}
void Control_MunpaMarkChange::ClickBack() {
    const Step left = Shown();
    ShowPart(MarkConfirmCon, false);
    ShowConfirm();
    switch (left) {
    case Step::Whole:
        if (isCustom) return ShowPart(CustomCon, true);
        return GoBackTo(Step::Border);
    case Step::Picture: Reset(); return GoBackTo(Step::Symbol); // his picture is no longer wanted
    case Step::Border:
    case Step::Symbol: return GoBackTo(Step::Symbol);
    }
}
void Control_MunpaMarkChange::GoBackTo(Step part) {
    const bool isBorder = part == Step::Border;
    ShowPart(SelectCon, true);
    ShowPart(SelectMarkCon, !isBorder);
    ShowPart(SelectMarkBgCon, isBorder);
    ShowPart(Btn_Back, isBorder); // the symbol is the first step
    TickColor();
    if (isBorder)
        ClickOutlineMark(iCurrentMarkBgIdx);
    else
        ClickInnerMark(iCurrentMarkIdx);
}
void Control_MunpaMarkChange::SetConfirmIcon() {
    ShowPart(MarkConfirmCon, true);
    ShowConfirm();
    ShowPart(Whole, false);
    // An own picture fills the frame; a symbol stands within its border.
    const float edge = isCustom ? 20 : 70;
    Img_ConfirmInner->Object().Rectangle()->SetOffsetMin({edge, edge});
    Img_ConfirmInner->Object().Rectangle()->SetOffsetMax({-edge, -edge});
    ShowPart(Img_ConfirmOutline, !isCustom);
    if (isCustom) {
        Img_ConfirmInner->SetSprite(displayImage->GetSprite());
    } else {
        CopyLook(List_MarkInner[iCurrentMarkIdx - 1], Img_ConfirmInner);
        CopyLook(List_MarkOutline[iCurrentMarkBgIdx - 1], Img_ConfirmOutline);
    }
    ClickShowFlagSample(false);
}
void Control_MunpaMarkChange::ClickShowFlagSample(bool isFlag) {
    CopyLook(Img_ConfirmInner, isFlag ? Img_ResultFlagInner : Img_ResultMarkInner);
    CopyLook(Img_ConfirmOutline, isFlag ? Img_ResultFlagOutline : Img_ResultMarkOutline);
    ClanMark::Fit(Img_ResultMarkInner, Img_ResultMarkOutline, isCustom);
    ClanMark::Fit(Img_ResultFlagInner, Img_ResultFlagOutline, isCustom);
    ShowPart(Obj_ResultMark, !isFlag);
    ShowPart(Obj_ResultFlag, isFlag);
    enum { Mark, Flag };
    ShowPart(Obj_SampleTab[Mark], !isFlag);
    ShowPart(Obj_SampleTab[Flag], isFlag);
}

// --- An own picture

void Control_MunpaMarkChange::ClickCustomImage() {
    Game().networkMain->CustomMunpaSymbolCheck();
}
void Control_MunpaMarkChange::CustomAvailableResult() {
    ShowPart(SelectCon, false);
    ShowPart(CustomCon, true);
    ShowPart(displayImage, false);
    ShowPart(Obj_InfoText, true);
    ShowPart(Btn_Back, true);
    ShowPart(Whole, false);
    ShowConfirm();
    firstFound = 0;
    ShowFound();
}
void Control_MunpaMarkChange::ShowFound() {
    found.Clear();
    const auto fits = [](std::string_view data) { return IsPngOfSide(data, PictureSide); };
    std::vector<std::string> paths = Files::Pictures(static_cast<size_t>(firstFound + Img_Found.Count()), fits);
    if (firstFound >= static_cast<int>(paths.size())) firstFound = 0;
    paths.erase(paths.begin(), paths.begin() + firstFound);
    if (paths.size() > static_cast<size_t>(Img_Found.Count())) paths.resize(static_cast<size_t>(Img_Found.Count()));
    for (const std::string& path : paths) {
        const std::string name = fmt::format("MunpaCustomFound{}", found.Count());
        const auto data = Files::Read(path);
        if (!data || !SpriteArt::Add(name, *data)) continue;
        Img_Found[found.Count()]->SetSprite(Image::NamedSprite(name));
        found.Add(path);
    }
    for (int i = 0; i < Img_Found.Count(); ++i) ShowPart(Img_Found[i]->Object().Parent(), found.Has(i));
}
void Control_MunpaMarkChange::ClickFound(int place) {
    if (found.Has(place)) PictureChosen(found[place]);
}
void Control_MunpaMarkChange::ClickSelectGalleryImage() {
    firstFound += Img_Found.Count();
    ShowFound();
    if (firstFound == 0) // there are no others
        GameScreen::Toast(ReplaceAll(GameMain::GetAutoTranslate("Control_MunpaMarkChange.ClickSelectGalleryImage.1"),
                                     "<FOLDER>", Files::PicturesFolder()),
                          true);
}
// Whoever has gone to put a picture there finds it when he comes back.
void Control_MunpaMarkChange::FocusChanged(bool focused) {
    if (focused && IsShown(CustomCon)) ShowFound();
}
void Control_MunpaMarkChange::PictureChosen(const std::string& path) {
    const std::string name = "MunpaCustomChoice";
    const auto data = Files::Read(path);
    const bool isUsable = data && IsPngOfSide(*data, PictureSide) && SpriteArt::Add(name, *data);
    ShowPart(displayImage, isUsable);
    ShowConfirm();
    if (!isUsable) {
        Log::Info("Couldn't load texture from {}", path);
        return ToastWords("Control_MunpaMarkChange.OnGetTexture.213.51");
    }
    imagePath = path;
    displayImage->SetSprite(Image::NamedSprite(name));
    Img_ConfirmInner->SetSprite(displayImage->GetSprite());
    iCurrentMarkIdx = iCurrentMarkBgIdx = 0;
    Img_ConfirmInner->SetColor(Color::White);
    Img_ConfirmOutline->SetSpriteName("BIN_ICON"); // as it will look
    Img_ConfirmOutline->SetColor(Color::White);
}
