// The options of the command line, which docs/run.txt explains.
#pragma once

#include "engine/Containers.h"

struct StartOptions {
    std::string Server;       // host:port of the game server; on this machine when empty
    std::string Web;          // address of the web service; the client starts without one when empty
    std::string Pages;        // address of a web service that only shows pages, such as rankings; Web names its own
    std::string Packs;        // a folder with content packs; made from the content folder when empty
    std::string MakePacks;    // if given, the client only writes its content packs to this folder and ends
    std::string Untranslated; // if given, the client only writes the texts without a translation to this file and ends
    List<int> Key;            // the first key of the connection's cipher, three integers; from SharedKeys when empty
    std::string Content = "content";
    std::string Data;              // see DataFolder
    std::string Tokens;            // a file with sign-in tokens of test accounts, one on each line
    int TestAccount = 1;           // the line of that file with which developers sign in at once
    List<std::string> TestServers; // see ClientInfo
    std::string Scene;             // the scene to start with
    std::string Script;            // a file with commands that play the client, see engine/Driver.h
    std::string Language;          // the language in which the script is played
    int Width = 1280, Height = 720;
    bool HasSize = false;   // the window's size was given as an option; else the player's own setting holds
    bool Resources = false; // without content packs, see ContentUpdate::LoadDataFromResources
    bool Window = true, FullScreen = false, Sound = true;
    // Frames follow each other without waiting, and each counts as 1/30 s; the server's clock must follow.
    bool Fast = false;
    bool Slow = false;          // with Fast: each frame counts as 1/10 s, as on a weak machine
    bool WritesPictures = true; // those of a script; false: only the one of its failure
    int Date = 0;       // with Fast: the date at which the game's clock begins, in seconds since 1970; 0 is the present
    int Seed = 1;       // seed for what a script leaves to chance
    bool Twice = false; // each press of a script is a double one

    // The text that the client prints instead of starting.
    struct Refusal {
        std::string Text;
        bool IsMistake; // false when the user only asked for help
    };
    // Reads the command line. Returns nothing when the client can start with it.
    std::optional<Refusal> Read(int count, char** arguments);
    static StartOptions& Current();

    // The folder for preferences, the log and the like: the user's own unless an option names another one.
    std::string DataFolder() const;
    // The file with the keys that the client, its packs and its server share.
    std::string SharedKeys() const { return Content + "/connection.json"; }

private:
    bool ReadKey(const std::string& value); // false when the text is no key
    bool ReadSize(const std::string& value);
};
