// The chat with the customer service.
#include "ui/settings/SupportChatManager.h"

#include "net/DEFINE_URL.h"
#include "ui/WindowFixture.h"

TEST_F(WindowFixture, TheCustomerServiceLearnsWhoAsks) {
    struct Provider : SupportChatService {
        void Initialize(const std::string&, const std::string&, const std::string&) override {}
        void SetReady(std::function<void()>) override {}
        void ShowEntrance(const std::string& id) override { Shown = id; }
        void UpdateUser(const SupportChatUser& user) override { User = user; }
        std::string Shown;
        SupportChatUser User;
    };
    const auto provider = std::make_shared<Provider>();
    SupportChatManager::Service = provider;
    const auto chat = SceneObject::Create("Support")->AddComponent<SupportChatManager>();
    chat->RobotClick();
    EXPECT_EQ(provider->Shown, "E002");
    // The provider gets the account's number minus a fixed one. This also works when the result is below 0 and wraps
    // round.
    constexpr uint32_t Shift = 5463;
    for (const auto& [account, id] : {std::pair(Shift, "0"), {Shift + 12, "12"}, {0u, "4294961833"}}) {
        DEFINE_URL::service_center_userID = account;
        chat->updateUserInfo();
        EXPECT_EQ(provider->User.Id, id);
    }
    EXPECT_EQ(provider->User.Name, me->userName);
    EXPECT_EQ(provider->User.Server, "None");
    SupportChatManager::Service = nullptr;
}
