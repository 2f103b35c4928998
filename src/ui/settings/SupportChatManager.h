// The bridge to the chat of the customer service, which a provider outside of the game runs. What names the game there
// is set by the layout or the platform; without a provider the help pages of the game's own web service open.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;

// What the provider is told of the player who asks.
struct SupportChatUser {
    std::string Id, Name, Server, Custom;
};

class SupportChatService {
public:
    virtual ~SupportChatService() = default;
    virtual void Initialize(const std::string& appKey, const std::string& domain, const std::string& appID) = 0;
    virtual void SetReady(std::function<void()> ready) = 0;
    virtual void ShowEntrance(const std::string& id) = 0; // a page over the game
    virtual void UpdateUser(const SupportChatUser& user) = 0;
};

class SupportChatManager : public Component {
public:
    static std::shared_ptr<SupportChatService> Service; // the platform's provider

    SupportChatManager() : Component(Steps::None) {}

    void SupportChat_onSupportChatInit();
    void RobotClick();
    void ManualClick();
    void updateUserInfo();

    std::string appKey, domain, appID;
    List<Ref<Button>> Button_Page; // dark while the service has no pages

protected:
    void Created() override;
    void Enabled() override;

private:
    void Show(const char* entrance);
};
