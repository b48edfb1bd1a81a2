#pragma once
#include "server/core/Subject.h"

// All subjects of the program, described once, before the first player comes.
struct Subjects {
    static const List<Subject*>& All();  // by name; fails when two answer the same request
    static List<std::string> Requests();
    static Ptr<const Subject::Handler> FindRequest(const std::string& name);
    static void FillFirst(Player& player, const std::type_info& type, void* record);
    static void Settle(Player& player, const std::type_info& type);
    static Json RefreshBody(Player& player, const std::string& push);
    static void Count(Player& player, const Deed& deed);
    static void FillBuilding(Player& player, BuildingDataJson& building);
    static int64_t Power(Player& player);
    static void Finished(Player& player, const HomeProcess& process);
    static const std::function<Json(Player&, const std::string&, int)>* Granter(const std::string& itemType);
    static Json HomeDocument(Player& player);
    static void Joining(Player& player);
    static void Joined(Player& player);
    static std::string Web(Realm& realm, const std::string& path);  // empty: nobody has it
};
