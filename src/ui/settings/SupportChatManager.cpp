/*
 * Passes the player's call for help to a support service, which either the platform has set
 * beforehand or this code supplies from web pages. Creation settles on the service, gives it the
 * three names and only then registers for its ready signal. Both buttons take the same path: they
 * send fresh data about the player and then open their entrance, so the service knows who asks
 * before a page appears.
 */
#include "ui/settings/SupportChatManager.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "net/DEFINE_URL.h"
#include "ui/framework/OutsidePage.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SupportChatManager, Component, FIELDS(appKey, domain, appID, Button_Page), ACTIONS(RobotClick, ManualClick))

std::shared_ptr<SupportChatService> SupportChatManager::Service;

namespace {
// The provider's names for his two pages: at one a program answers, at the other people do.
constexpr const char *ProgramPage = "E002", *PeoplePage = "E001";

// The help pages of the game's own web service. They get no data about the player.
class HelpPages : public SupportChatService {
public:
    void Initialize(const std::string&, const std::string&, const std::string&) override {}
    // There is nothing to load, so ready runs at once, still inside SetReady.
    void SetReady(std::function<void()> ready) override { ready(); }
    void ShowEntrance(const std::string& id) override {
        const std::string& page = DEFINE_URL::cs_main_url;
        // An empty address is passed on bare, without the entrance added to it.
        OpenOutsidePage(page.empty() ? "" : page + "?entrance=" + id);
    }
    void UpdateUser(const SupportChatUser&) override {}
};
} // namespace

void SupportChatManager::Created() {
    // Service is static, so one that an earlier manager made is kept as well.
    if (!Service) Service = std::make_shared<HelpPages>();
    Service->Initialize(appKey, domain, appID);
    // The service is shared and can outlive this component, so the callback holds a Ref and tests
    // it before use.
    Service->SetReady([self = Ref<SupportChatManager>(this)] {
        if (self) self->SupportChat_onSupportChatInit();
    });
}

void SupportChatManager::Enabled() {
    for (const Ref<Button>& button : Button_Page) button->SetInteractable(!DEFINE_URL::cs_main_url.empty());
}
void SupportChatManager::SupportChat_onSupportChatInit() {
    Log::Info("The chat of the customer service is ready");
}

void SupportChatManager::RobotClick() {
    Show(ProgramPage);
}
void SupportChatManager::ManualClick() {
    Show(PeoplePage);
}
void SupportChatManager::Show(const char* entrance) {
    updateUserInfo();
    Service->ShowEntrance(entrance);
}

void SupportChatManager::updateUserInfo() {
    constexpr uint32_t Shift = 5463; // hides the account's real number from the provider
    const Ref<PC> own = OwnCharacter();
    const SupportChatUser user{std::to_string(DEFINE_URL::service_center_userID - Shift), own ? own->userName : "None",
                               Client().GetCurServer().empty() ? "None" : Client().GetCurServer(),
                               std::to_string(DEFINE_URL::user_pay_money_amount)};
    Log::Info("Customer service: {}, {}, {}, {}", user.Id, user.Name, user.Server, user.Custom);
    Service->UpdateUser(user);
}
