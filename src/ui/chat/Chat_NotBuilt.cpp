// Operations of the chat windows that are not written yet; a written one takes the place of its entry here.
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/chat/UICon_Chat.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Chat::PocusOn() {
    NotBuilt("UICon_Chat::PocusOn");
}
[[gnu::weak]] void UICon_Chat::OnEnter(bool) {
    NotBuilt("UICon_Chat::OnEnter");
}
[[gnu::weak]] void UICon_Chat::RegistHrf(const std::shared_ptr<Chat_Hrf_Data>&) {
    NotBuilt("UICon_Chat::RegistHrf");
}
[[gnu::weak]] Chat_Hrf_Data_MapWarp::Chat_Hrf_Data_MapWarp(int, const std::string&, bool) {
    NotBuilt("Chat_Hrf_Data_MapWarp");
}
[[gnu::weak]] void Chat_Hrf_Data_MapWarp::ClickLink() {
    NotBuilt("Chat_Hrf_Data_MapWarp::ClickLink");
}
[[gnu::weak]] std::string Chat_Hrf_Data_MapWarp::GetScreenString() {
    NotBuilt("Chat_Hrf_Data_MapWarp::GetScreenString");
    return {};
}
[[gnu::weak]] Chat_Hrf_Data_PCWarp::Chat_Hrf_Data_PCWarp(uint32_t, uint32_t, const std::string&, uint32_t,
                                                         const std::string&, bool) {
    NotBuilt("Chat_Hrf_Data_PCWarp");
}
[[gnu::weak]] bool Chat_Hrf_Data_PCWarp::IsCanWarpPlace() const {
    NotBuilt("Chat_Hrf_Data_PCWarp::IsCanWarpPlace");
    return {};
}
[[gnu::weak]] void Chat_Hrf_Data_PCWarp::ClickLink() {
    NotBuilt("Chat_Hrf_Data_PCWarp::ClickLink");
}
[[gnu::weak]] std::string Chat_Hrf_Data_PCWarp::GetScreenString() {
    NotBuilt("Chat_Hrf_Data_PCWarp::GetScreenString");
    return {};
}
