#include "ui/clans/ImageUploader.h"

#include "engine/ClassInfo.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Json.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "net/DEFINE_URL.h"
#include "requests/NetworkMain.h"
#include "ui/clans/Control_MunpaMarkChange.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/UICon_Munpa.h"

COMPONENT(ImageUploader, Component, FIELDS(), ACTIONS())

Ref<ImageUploader> ImageUploader::Initialize() {
    static Ref<ImageUploader> uploader;
    if (!uploader) uploader = SceneObject::Create("ImageUploader")->AddComponent<ImageUploader>();
    return uploader;
}
void ImageUploader::ClickUploadBtn(const std::string& imgPath) {
    Start(JsonUpload(Files::Read(imgPath).value_or("")));
}
Routine ImageUploader::JsonUpload(std::string picture) {
    auto request =
        Http::Post(DEFINE_URL::munpa_upload_url, {{"imgfile", std::move(picture), "sampleimage.png", "image/png"},
                                                  {"token", Game().CharJWT, "", ""}});
    co_await Done(request);
    if (request->HasFailed()) Log::Error(request->Error());
    const bool isTaken = !request->HasFailed() && Json::Parse(request->Body())["success"].Bool();
    GameScreen::Toast(isTaken ? GameMain::GetAutoTranslate("ImageUploader.ClickUploadBtn.331.52")
                              : GameMain::GetAutoTranslate("ImageUploader.ClickUploadBtn.335.52"),
                      isTaken);
    UICon_Munpa::Window().MunpaManageCon->control_MunpaMark->Close();
    if (isTaken) Game().networkMain->GetMunpaInfo(0); // it names the new picture
}

void ImageUploader::Upload(ImageUpload upload) {
    if (upload.url.empty()) return Log::Error("There is no address to send a picture to");
    Start(StartUploading(std::move(upload)));
}
Routine ImageUploader::StartUploading(ImageUpload upload) {
    const auto request =
        Http::Post(upload.url, {{"name", upload.fieldName, "", ""},
                                {upload.fieldName, std::move(upload.picture), upload.fileName + ".png", "image/png"}});
    co_await Done(request);
    const auto& tell = request->HasFailed() ? upload.OnErrorAction : upload.OnCompleteAction;
    if (tell) tell(request->HasFailed() ? request->Error() : request->Body());
}
