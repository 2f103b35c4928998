// Where the web service and the pages outside of the client are: its version answer brings most addresses. An empty one
// isn't there, and neither is what needs it. Beside them stands who the player is to those services.
#pragma once

#include "engine/Containers.h"

class DEFINE_URL {
public:
    // The web service's own addresses, made from the start options.
    static void SetWebService(const std::string& base);

    // --- Signing in
    static inline std::string strVersionURL;     // asked first
    static inline std::string strVerifyTokenURL; // takes a sign-in and gives a token for the game server
    static inline std::string account_url;       // takes an id with its password
    // How people are let in: players as usual, developers by the dialog for testers, or by an id that they type.
    // Developers also choose among all servers.
    static constexpr int ForPlayers = 0, ForTesters = 1, ByTestId = 2;
    static inline int select_server = ForPlayers;
    // The phone that proves who plays: one page sends a code to it, the other one takes the code. The second pair
    // serves who makes a character.
    static inline std::string device_security_url, device_security_message_url;
    static inline std::string device_character_create_security_url, device_character_create_security_message_url;

    // --- Asked by the client itself
    static inline std::string strWebURL; // the name of a page is put directly behind it
    static inline std::string rank_url;
    static inline std::string munpa_upload_url, munpa_download_url; // pictures that clans have drawn themselves

    // --- Opened for the player to read
    static inline std::string cafe_url_main;                               // the community
    static inline std::string cafe_url_cashShopAgree;                      // the terms of buying
    static inline std::string cafe_url_probability;                        // the chances of draws
    static inline std::string notice_webView_url, notice_webView_announce; // from the sign-in, and from a notice
    static inline std::string cs_main_url, cs_write_url; // questions to the makers: their page, and the form
    static inline std::string onestore_cs_url;           // where players say how they like the game
    static inline std::string store_url_google, store_url_one, store_url_galaxy, store_url_apple, web_shop_url;

    // --- Who the player is
    static inline uint32_t service_center_userID = 0; // the account, to those who answer questions
    static inline int user_pay_money_amount = 0;      // all that the account has paid so far
    static inline std::string androidJO_UID = "0";    // the account at the publisher

    static inline List<int> netKey; // of the connection's scrambler
};
