// Addresses of the web service and of web pages. Most of them come with the answer to the version request. Where an
// address is empty, the feature that needs it isn't offered. The numbers by which those services know the player stand
// here, too.
#pragma once

#include "engine/Containers.h"

class DEFINE_URL {
public:
    // Sets the web service's own addresses. The base comes from the start options.
    static void SetWebService(const std::string& base);

    // --- Signing in
    static inline std::string strVersionURL;     // the first request of the client; its answer brings other addresses
    static inline std::string strVerifyTokenURL; // answers a sign-in with a token for the game server
    static inline std::string account_url;       // checks an id and its password
    // How somebody signs in: as a player, with the dialog for testers, or with a test id that he types. The last two
    // may also choose among all servers.
    static constexpr int ForPlayers = 0, ForTesters = 1, ByTestId = 2;
    static inline int select_server = ForPlayers;
    // Players prove who they are by phone: the first address sends a code to the phone, the second one checks it. The
    // other pair does the same when a character is made.
    static inline std::string device_security_url, device_security_message_url;
    static inline std::string device_character_create_security_url, device_character_create_security_message_url;

    // --- Asked by the client itself
    static inline std::string strWebURL; // the name of a page follows directly
    static inline std::string rank_url;
    static inline std::string munpa_upload_url, munpa_download_url; // pictures that clans have drawn themselves

    // --- Opened for the player to read
    static inline std::string cafe_url_main;          // the players' community
    static inline std::string cafe_url_cashShopAgree; // the terms for buying
    static inline std::string cafe_url_probability;   // the chances of each draw
    // Pages opened from the sign-in screen, and from a notice.
    static inline std::string notice_webView_url, notice_webView_announce;
    static inline std::string cs_main_url, cs_write_url; // player support: its page, and the form for a question
    static inline std::string onestore_cs_url;           // the survey in which players rate the game
    static inline std::string web_shop_url;
    // The page of the game in each store, see ClientInfo::getStoreURL.
    static inline std::string store_url_google, store_url_one, store_url_galaxy, store_url_apple;

    // --- Who the player is
    static inline uint32_t service_center_userID = 0; // the number by which player support knows the account
    static inline int user_pay_money_amount = 0;      // all that the account has paid so far
    static inline std::string androidJO_UID = "0";    // the number by which the publisher knows the account

    static inline List<int> netKey; // the key of the connection's scrambler
};
