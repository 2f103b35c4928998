#include "tools/debug/GalleryTest.h"

#include "engine/Driver.h"
#include "engine/Files.h"
#include "engine/Random.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "net/DEFINE_URL.h"
#include "ui/clans/ImageUploader.h"

#include <filesystem>

COMPONENT(GalleryTest, Component, FIELDS(Text_Found, Text_Result), ACTIONS(ClickSave, PickImage, ClickFound))

namespace fs = std::filesystem;

namespace {
// The folder for the player's pictures; empty if the system doesn't name one.
fs::path PictureFolder() {
    if (const char* pictures = std::getenv("XDG_PICTURES_DIR"); pictures && *pictures) return pictures;
    if (const char* home = std::getenv("HOME"); home && *home) return fs::path(home) / "Pictures";
    return {};
}
// A file name that is still free in this folder; empty if there is no folder.
std::string NewPicture() {
    const fs::path folder = PictureFolder();
    if (folder.empty()) return "";
    std::error_code error;
    fs::create_directories(folder, error);
    if (error) return "";
    for (int number = 1;; ++number) {
        const fs::path path = folder / fmt::format("GalleryTest {}.png", number);
        if (!fs::exists(path, error)) return path.string();
    }
}
std::string NameOf(const std::string& path) {
    return fs::path(path).filename().string();
}
// A name for the upload that no other picture has.
std::string RandomName() {
    std::string name;
    for (int i = 0; i < 4; ++i) name += fmt::format("{:04x}", Random::Range(0, 0x10000));
    return name;
}
} // namespace

void GalleryTest::Tell(const std::string& line) {
    Log::Info("{}", line);
    Text_Result->SetText(line);
}

void GalleryTest::ClickSave() {
    Stop(saving);
    Start(saving, TakeScreenshotAndSave());
}
Routine GalleryTest::TakeScreenshotAndSave() {
    co_await EndOfFrame();
    const std::string path = NewPicture();
    const bool isSaved = !path.empty() && Driver::TakePicture && Driver::TakePicture(path);
    Tell(fmt::format("Media save result: {} {}", isSaved ? "True" : "False", NameOf(path)));
}

void GalleryTest::PickImage() {
    found = Files::Pictures(static_cast<size_t>(Text_Found.Count()), [](std::string_view) { return true; });
    for (int i = 0; i < Text_Found.Count(); ++i) {
        const bool isThere = i < static_cast<int>(found.size());
        ShowWithBox(Text_Found[i], isThere);
        if (isThere) Text_Found[i]->SetText(NameOf(found[static_cast<size_t>(i)]));
    }
    if (found.empty()) Tell("Image path: ");
}

void GalleryTest::ClickFound(int place) {
    const std::string& path = found.at(static_cast<size_t>(place));
    const std::optional<std::string> picture = Files::Read(path);
    if (!picture) return Tell("Couldn't load texture from " + NameOf(path));
    const std::string& pages = DEFINE_URL::strWebURL;
    if (pages.empty()) return Tell("There is no web service to upload it to");
    const std::string service = pages.substr(0, pages.rfind("/api/"));
    const auto tell = [self = Ref(this)](const std::string& outcome) {
        if (self) self->Tell(outcome);
    };
    ImageUploader::Initialize()->Upload({.url = service + "/users/page/cs/inquiry_add.php",
                                         .fieldName = "myimage",
                                         .fileName = RandomName(),
                                         .picture = *picture,
                                         .OnErrorAction = tell,
                                         .OnCompleteAction = tell});
}
