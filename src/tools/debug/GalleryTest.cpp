/*
 * Tries out saving a screenshot, and picking pictures or videos from the device. Each Pick action
 * gathers paths and hands them to Offer with a function; Offer labels the buttons and keeps both
 * until ClickFound calls the function with the chosen path. A new Offer replaces paths and
 * function together, so the buttons always match what a click does. Only the function of PickImage
 * uploads something, through SendPicture.
 */
#include "tools/debug/GalleryTest.h"

#include "engine/Device.h"
#include "engine/Driver.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/draw/PictureFile.h"
#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "net/DEFINE_URL.h"
#include "ui/clans/ImageUploader.h"

#include <filesystem>

COMPONENT(GalleryTest, Component, FIELDS(Text_Found, Text_Result),
          ACTIONS(OnClickButton, ClickSave, PickImage, PickVideo, PickImageOrVideo, ClickFound))
OPTIONAL(GalleryTest, OnClickButton)

namespace fs = std::filesystem;

namespace {
// The folder for the player's pictures; empty if the system doesn't name one.
fs::path PictureFolder() {
    // A variable that is set but empty counts as missing, so the search goes on to HOME.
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
        // Takes the first gap: with numbers 1 and 3 present, it gives 2. If the test itself fails,
        // exists returns false and the loop ends with that path.
        if (!fs::exists(path, error)) return path.string();
    }
}
std::string NameOf(const std::string& path) {
    return fs::path(path).filename().string();
}
// A name for the upload that no other picture has.
std::string RandomName() {
    std::string name;
    // Four blocks of four hex digits, padded with zeros (255 becomes "00ff"), make 16 characters.
    for (int i = 0; i < 4; ++i) name += fmt::format("{:04x}", Random::Range(0, 0x10000));
    return name;
}
} // namespace

void GalleryTest::Tell(const std::string& line) {
    Log::Info("{}", line);
    Text_Result->SetText(line);
}

void GalleryTest::OnClickButton() {
    Log::Info("Button Click!");
}

void GalleryTest::ClickSave() {
    Stop(saving);
    Start(saving, TakeScreenshotAndSave());
}
Routine GalleryTest::TakeScreenshotAndSave() {
    co_await EndOfFrame();
    const std::string path = NewPicture();
    // Without a folder, or without a function that takes pictures, the result is False and no
    // picture is tried.
    const bool isSaved = !path.empty() && Driver::TakePicture && Driver::TakePicture(path);
    Tell(fmt::format("Media save result: {} {}", isSaved ? "True" : "False", NameOf(path)));
}

void GalleryTest::Offer(std::vector<std::string> paths, const char* kind, Picked then) {
    found = std::move(paths);
    kindOfFound = kind;
    picked = std::move(then);
    for (int i = 0; i < Text_Found.Count(); ++i) {
        const bool isThere = i < static_cast<int>(found.size());
        // Buttons beyond the paths found are hidden, so a click can't name a place that the list
        // lacks.
        ShowWithBox(Text_Found[i], isThere);
        if (isThere) Text_Found[i]->SetText(NameOf(found[static_cast<size_t>(i)]));
    }
    if (found.empty()) Tell(kindOfFound + " path: ");
}
void GalleryTest::ClickFound(int place) {
    const std::string& path = found.at(static_cast<size_t>(place));
    Log::Info("{} path: {}", kindOfFound, path);
    // The path refers into found, so picked must not lead to a new Offer while it runs.
    picked(path);
}

static std::vector<std::string> NewestPictures(int most) {
    return Files::Pictures(static_cast<size_t>(most), [](std::string_view) { return true; });
}
void GalleryTest::PickImage(int maxSize) {
    Offer(NewestPictures(Text_Found.Count()), "Image",
          [this, maxSize](const std::string& path) { SendPicture(path, maxSize); });
}
void GalleryTest::PickVideo() {
    Offer(Files::Videos(static_cast<size_t>(Text_Found.Count())), "Video", [this](const std::string& path) {
        if (!Device().OpenFolder(path)) Tell("There is no player for " + NameOf(path));
    });
}
void GalleryTest::PickImageOrVideo() {
    // Rounded down: five buttons get at most two videos and two pictures.
    const int half = Text_Found.Count() / 2;
    std::vector<std::string> paths = Files::Videos(static_cast<size_t>(half));
    // Filled before the pictures join the list, so that a later click can tell the two kinds
    // apart.
    const std::set<std::string> videos(paths.begin(), paths.end());
    for (std::string& picture : NewestPictures(half)) paths.push_back(std::move(picture));
    Offer(std::move(paths), "Media",
          [this, videos](const std::string& path) { Tell(videos.contains(path) ? "Picked video" : "Picked image"); });
}

void GalleryTest::SendPicture(const std::string& path, int maxSize) {
    std::string picture = PictureFile::Shrink(Files::Read(path).value_or(""), maxSize);
    if (picture.empty()) return Tell("Couldn't load texture from " + NameOf(path));
    const std::string& pages = DEFINE_URL::strWebURL;
    if (pages.empty()) return Tell("There is no web service to upload it to");
    // Cuts at the last "/api/": "host/api/x" gives "host". An address without it is kept whole, as
    // rfind then gives npos.
    const std::string service = pages.substr(0, pages.rfind("/api/"));
    // The upload may outlast this page, so the answer holds a Ref and tells nothing once the page
    // is gone.
    const auto tell = [self = Ref(this)](const std::string& outcome) {
        if (self) self->Tell(outcome);
    };
    ImageUploader::Initialize()->Upload({.url = service + "/users/page/cs/inquiry_add.php",
                                         .fieldName = "myimage",
                                         .fileName = RandomName(),
                                         .picture = std::move(picture),
                                         .type = ImageType::JPG,
                                         .OnErrorAction = tell,
                                         .OnCompleteAction = tell});
}
