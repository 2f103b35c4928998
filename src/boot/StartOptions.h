// What the person who starts the client can say: see --help. Empty texts leave the choice to the settings.
#pragma once

#include "engine/Containers.h"

struct StartOptions {
    std::string Server;       // host:port of the game server
    std::string Web;          // address of the web service
    std::string Pages;        // address of one that is only asked for its pages
    std::string Packs;        // a folder with content packs; made from the content folder when empty
    std::string MakePacks;    // only writes packs to this folder
    std::string Untranslated; // only writes what translators have to do to this file
    List<int> Key;            // the scrambler's first key, three integers
    std::string Content = "content";
    std::string Data;     // folder for preferences; the user's own when empty
    std::string Tokens;   // a file with sign-in tokens of test accounts, one a line
    std::string Scene;    // the first scene
    std::string Script;   // a driver script
    std::string Language; // in which that is played
    int Width = 1280, Height = 720;
    bool HasSize = false; // it was asked for; else the player's choice in the settings holds
    bool Window = true, FullScreen = false, Sound = true;
    bool Fast = false;   // frames follow each other without waiting, each 1/30 s; the server's clock must follow them
    bool Slow = false;   // each of them 1/10 s, as on a weak machine
    bool Unseen = false; // a script's pictures aren't written, but for that of its failure
    int Date = 0;        // when fast time begins, in seconds since 1970; 0 is the present
    int Seed = 1;        // of what a script leaves to chance

    // What the client says instead of starting.
    struct Refusal {
        std::string Text;
        bool IsMistake; // else it was asked for help
    };
    // Reads the command line. None when the client can start that way.
    std::optional<Refusal> Read(int count, char** arguments);
    static StartOptions& Current();

    // The file with the keys that the client, its packs and its server share.
    std::string SharedKeys() const { return Content + "/connection.json"; }

private:
    bool ReadKey(const std::string& value); // false when it is none
    bool ReadSize(const std::string& value);
};
