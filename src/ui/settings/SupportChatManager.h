// The chat of the customer service, which an outside provider runs. The layout or the platform sets the names by which
// he knows the game. Without a provider this opens the help pages of the game's own web service.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;

// What the provider is told about the player.
struct SupportChatUser {
    std::string Id, Name, Server; // Id: a number for the account, but not its own
    std::string Custom;           // how much the account has paid so far
};

class SupportChatService {
public:
    virtual ~SupportChatService() = default;
    virtual void Initialize(const std::string& appKey, const std::string& domain, const std::string& appID) = 0;
    virtual void SetReady(std::function<void()> ready) = 0;
    virtual void ShowEntrance(const std::string& id) = 0; // opens a page of the provider over the game
    virtual void UpdateUser(const SupportChatUser& user) = 0;
};

class SupportChatManager : public Component {
public:
    static std::shared_ptr<SupportChatService> Service; // set by the platform; otherwise the help pages

    SupportChatManager() : Component(Steps::None) {}

    void SupportChat_onSupportChatInit(); // the provider is ready
    void RobotClick();                    // opens the page where a program answers
    void ManualClick();                   // opens the page where people answer
    void updateUserInfo();                // tells the provider who asks

    std::string appKey, domain, appID;
    List<Ref<Button>> Button_Page; // greyed out while there are no pages

protected:
    void Created() override;
    void Enabled() override;

private:
    void Show(const char* entrance);
};
