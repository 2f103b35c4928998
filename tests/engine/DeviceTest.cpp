// What the client asks of the machine that it runs on.
#include "engine/Device.h"
#include "EngineTest.h"

using DeviceTest = EngineTest;

TEST_F(DeviceTest, OnlyWebAddressesAreOpened) {
    std::vector<std::string> opened;
    // Takes the place of the browser and reports success, so the list holds exactly the addresses
    // that passed the check.
    Device().AddressOpener = [&](const std::string& address) {
        opened.push_back(address);
        return true;
    };
    EXPECT_TRUE(Device().OpenAddress("HTTPS://game.example/a?b=1"));
    // The address must begin with a web scheme at its very first character, so even a blank before
    // it is refused.
    for (const char* bad : {"", "file:///etc/passwd", "--help", "javascript:x", "game.example", " http://a"})
        EXPECT_FALSE(Device().OpenAddress(bad)) << bad;
    EXPECT_EQ(opened, std::vector<std::string>{"HTTPS://game.example/a?b=1"});
    // Folders reach the same opener as file addresses, which OpenAddress itself refuses.
    EXPECT_TRUE(Device().OpenFolder("/home/a b/Pictures"));
    EXPECT_EQ(opened.back(), "file:///home/a%20b/Pictures");
}

TEST_F(DeviceTest, WithoutABrowserTheAddressIsLogged) {
    EXPECT_FALSE(Device().OpenAddress("http://game.example"));
    EXPECT_TRUE(HasLogged("no browser"));
}

TEST_F(DeviceTest, ItsMemoryAndIdAreKnown) {
    EXPECT_GT(Device().MemoryMegabytes, 0);
    EXPECT_EQ(Device().Id.size(), 32u);
}
