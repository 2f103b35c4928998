// The player's own picture as the mark of the clan: finding one on this device, trying it on, and sending it.
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "engine/draw/SpriteArt.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "protocol/enums/Interface.h"
#include "requests/NetworkMain.h"
#include "ui/clans/Control_MunpaMark.h"
#include "ui/clans/Control_MunpaMarkChange.h"
#include "ui/clans/ImageUploader.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/UIManager.h"

static constexpr int PictureSide = 256;

// Every PNG file has its width and height at the same place.
static bool IsPngOfSide(std::string_view data, uint32_t side) {
    constexpr std::string_view Signature = "\x89PNG\r\n\x1a\n";
    constexpr size_t Width = 16, Height = 20, Header = 24;
    if (data.size() < Header || !data.starts_with(Signature)) return false;
    const auto number = [&](size_t at) { // a number of four bytes, the highest byte first
        uint32_t value = 0;
        for (const char byte : data.substr(at, sizeof value)) value = value << 8 | static_cast<uint8_t>(byte);
        return value;
    };
    return number(Width) == side && number(Height) == side;
}

void Control_MunpaMarkChange::ClickCustomImage() {
    Game().networkMain->CustomMunpaSymbolCheck();
}
void Control_MunpaMarkChange::CustomAvailableResult() {
    imagePath.clear();
    ShowPart(displayImage, false);
    ShowPart(Obj_InfoText, true);
    GoTo(Step::Picture);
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
// Offers to open the folder for more pictures. Its whole path is shown only if the device can't open it.
static void TellOfFolder() {
    const std::string path = Files::PicturesFolder(), name = path.substr(path.rfind('/') + 1);
    const std::string words = GameMain::GetAutoTranslate("Control_MunpaMarkChange.ClickSelectGalleryImage.1");
    const auto answer = [=](bool opens) {
        if (opens && !Device().OpenFolder(path)) GameScreen::Notice(ReplaceAll(words, "<FOLDER>", path));
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, answer,
                                          {.Content = ReplaceAll(words, "<FOLDER>", name),
                                           .Yes = Words("UI.BANPA.MARK.OPEN_FOLDER"),
                                           .No = Words("UI.Confirm.Close")});
}
void Control_MunpaMarkChange::ClickSelectGalleryImage() {
    firstFound += Img_Found.Count();
    ShowFound();
    if (firstFound == 0) TellOfFolder(); // after the last picture the list starts again from the first
}
// The player may have left the game to put a picture into the folder: it is listed when he comes back.
void Control_MunpaMarkChange::FocusChanged(bool focused) {
    if (focused && IsShown(CustomCon)) ShowFound();
}
void Control_MunpaMarkChange::PictureChosen(const std::string& path) {
    const std::string name = "MunpaCustomChoice";
    const auto data = Files::Read(path);
    const bool isUsable = data && IsPngOfSide(*data, PictureSide) && SpriteArt::Add(name, *data);
    imagePath = isUsable ? path : "";
    ShowPart(displayImage, isUsable);
    ShowConfirm();
    if (!isUsable) {
        Log::Info("Couldn't load texture from {}", path);
        return ToastWords("Control_MunpaMarkChange.OnGetTexture.213.51");
    }
    displayImage->SetSprite(Image::NamedSprite(name));
}

// --- Sending the picture

static void TellOwnPicture(bool isTaken) {
    GameScreen::Toast(GameMain::GetAutoTranslate(isTaken ? "ImageUploader.ClickUploadBtn.331.52"
                                                         : "ImageUploader.ClickUploadBtn.335.52"),
                      isTaken);
    UICon_Munpa::Window().MunpaManageCon->control_MunpaMark->Close();
    if (isTaken) Game().networkMain->GetMunpaInfo(); // the answer contains the name of the new picture
}
void Control_MunpaMarkChange::SendPicture() {
    ImageUploader::Initialize()->ClickUploadBtn(imagePath, &TellOwnPicture);
}
