// The base of tests with other people whom the player knows.
#pragma once

#include "ui/ScreenTest.h"

#include "game/records/SocialRecords.h"
#include "protocol/Social.h"

// Gives the player the number 70 and enters him among the living characters of the field, then
// offers short ways to make others known or blocked.
class PeopleFixture : public ScreenTest {
protected:
    using People = Dictionary<uint32_t, std::shared_ptr<FriendData_New>>;

    void SetUp() override {
        ScreenTest::SetUp();
        me->unique = 70;
        Game()._FieldObjectManage->liveFieldDic.Set(70, me);
    }
    // A logout time of 0, the default, makes the person count as connected.
    static void Know(People& people, uint32_t unique, const std::string& name, uint32_t logout = 0) {
        auto known = std::make_shared<FriendData_New>();
        known->strName = name;
        known->uLogoutTime = logout;
        people.Set(unique, known);
    }
    // Goes through the game's own BlockPerson() and sends nothing to the server.
    static void BlockOne(uint32_t unique, const std::string& name) {
        UserBlockList person;
        person.uCUnique = unique;
        person.m_wszName = name;
        Game().BlockPerson(person);
    }
};
