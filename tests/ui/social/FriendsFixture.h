// The base of tests of friendship and the like: what the player asks for, and of whom.
#pragma once

#include "ui/social/PeopleFixture.h"

#include "engine/ui/Text.h"
#include "protocol/Social.h"

class FriendsFixture : public PeopleFixture {
protected:
    using Request = enum_FriendOrAlert;

    // What was sent since the last call, each as "befriend name unique". Anything else that was sent fails the test.
    std::string Asked() {
        std::string asked;
        for (const CP_Friend& request : AllSent<CP_Friend>())
            asked += fmt::format("{} {} {}", WordOf(Request{int{request.m_iType}}), request.m_wszName.Text(),
                                 uint32_t{request.uCUnique});
        Requests::EndAll(RequestEnd::Answered);
        return asked;
    }
    static const char* WordOf(Request request) {
        switch (request) {
            using enum Request;
        case RequestFriend: return "befriend";
        case Revelse_RequestFirend: return "withdraw";
        case AcceptFriend: return "accept";
        case AddAlert: return "watch";
        case RemoveAlert: return "unwatch";
        case Remove_Friend: return "unfriend";
        case Reject_Friend: return "reject";
        default: return "?";
        }
    }
    static Ref<SceneObject> ButtonOf(const Ref<Text>& label) { return label->Object().Parent(); }
};
