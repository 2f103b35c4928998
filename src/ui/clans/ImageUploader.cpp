/*
 * Sends pictures to a server and reports the outcome through callbacks. A clan's mark is read from
 * a path and goes out with the player's token, while other pictures bring their own address, field
 * name and callbacks. Both run as routines of one shared object.
 */
#include "ui/clans/ImageUploader.h"

#include "engine/ClassInfo.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Json.h"
#include "engine/draw/PictureFile.h"
#include "game/GameMain.h"
#include "net/DEFINE_URL.h"

COMPONENT(ImageUploader, Component, FIELDS(), ACTIONS())

Ref<ImageUploader> ImageUploader::Initialize() {
    static Ref<ImageUploader> uploader;
    if (!uploader) uploader = SceneObject::Create("ImageUploader")->AddComponent<ImageUploader>();
    return uploader;
}

// --- A clan's own mark

void ImageUploader::ClickUploadBtn(const std::string& imgPath, std::function<void(bool)> OnCompleteUpload) {
    Start(JsonUpload(Files::Read(imgPath).value_or(""), std::move(OnCompleteUpload)));
}
Routine ImageUploader::JsonUpload(std::string picture, std::function<void(bool)> OnCompleteUpload) {
    const auto request =
        Http::Post(DEFINE_URL::munpa_upload_url, {{"imgfile", std::move(picture), "sampleimage.png", "image/png"},
                                                  {"token", Game().CharJWT, "", ""}});
    co_await Done(request);
    if (request->HasFailed()) Log::Error(request->Error());
    // Success takes both a request that didn't fail and a true "success" in the answer, which is
    // parsed only in that case. The callback must be set, as it's called without a test.
    OnCompleteUpload(!request->HasFailed() && Json::Parse(request->Body())["success"].Bool());
}

// --- Any other picture

void ImageUploader::Upload(ImageUpload upload) {
    if (upload.url.empty()) return Log::Error("There is no address to send a picture to");
    Start(StartUploading(std::move(upload)));
}
Routine ImageUploader::StartUploading(ImageUpload upload) {
    const bool isJpg = upload.type == ImageType::JPG;
    const std::string kind = isJpg ? "jpg" : "png";
    // Only a JPG is converted; anything else goes out unchanged and labelled as PNG, so it must
    // already be one.
    std::string bytes = isJpg ? PictureFile::ToJpg(upload.picture) : std::move(upload.picture);
    const auto request =
        Http::Post(upload.url, {{"name", upload.fieldName, "", ""},
                                {upload.fieldName, std::move(bytes), upload.fileName + "." + kind, "image/" + kind}});
    co_await Done(request);
    const auto& tell = request->HasFailed() ? upload.OnErrorAction : upload.OnCompleteAction;
    if (tell) tell(request->HasFailed() ? request->Error() : request->Body());
}
