#pragma once
#include "server/core/Subject.h"

// All subjects of the program, described once, before the first player comes.
struct Subjects {
    static const List<Subject*>& All();  // by name; fails when two answer the same request
    static List<std::string> Requests();
    static Ptr<const Subject::Handler> FindRequest(const std::string& name);
    static void FillFirst(ServerPlayer& player, const std::type_info& type, void* record);
    static void Settle(ServerPlayer& player, const std::type_info& type);
    static Json RefreshBody(ServerPlayer& player, const std::string& push);
    static void Count(ServerPlayer& player, const Deed& deed);
    static void FillBuilding(ServerPlayer& player, BuildingDataJson& building);
    static int64_t Power(ServerPlayer& player);
    static void Finished(ServerPlayer& player, const HomeProcess& process);
    static const std::function<Json(ServerPlayer&, const std::string&, int)>* Granter(const std::string& itemType);
    static Json HomeDocument(ServerPlayer& player);
    static void Joining(ServerPlayer& player);
    static void Joined(ServerPlayer& player);
    static std::string Web(Realm& realm, const std::string& path);  // empty: nobody has it
    static Ptr<const Subject::FormHandler> FindForm(const std::string& path);
};
