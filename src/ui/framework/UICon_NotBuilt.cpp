// Operations of UICon that are not written yet; a written one takes the place of its entry here.
#include "ui/framework/UICon.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon::InitUI() {
    NotBuilt("UICon::InitUI");
}
[[gnu::weak]] void UICon::Open() {
    NotBuilt("UICon::Open");
}
[[gnu::weak]] void UICon::OpenSound() {
    NotBuilt("UICon::OpenSound");
}
[[gnu::weak]] void UICon::MainBG() {
    NotBuilt("UICon::MainBG");
}
[[gnu::weak]] void UICon::Close() {
    NotBuilt("UICon::Close");
}
[[gnu::weak]] void UICon::Initialize() {
    NotBuilt("UICon::Initialize");
}
[[gnu::weak]] void UICon::HandleWorldBlockButtons() {
    NotBuilt("UICon::HandleWorldBlockButtons");
}
[[gnu::weak]] void UICon::Play_Sound(const std::string&) {
    NotBuilt("UICon::Play_Sound");
}
[[gnu::weak]] void UICon::PCSetting() {
    NotBuilt("UICon::PCSetting");
}
