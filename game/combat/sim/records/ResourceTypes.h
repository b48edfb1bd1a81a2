/*
 * Gives each kind of resource a fixed, explicit number, with large gaps between some of them, so
 * the values cannot serve as dense array indices.
 */
#pragma once

// All that can be owned in amounts. The numbers travel in messages and configuration.

enum class ResourceType {
    Cash = 0,
    Flowers = 1,
    Gold = 2,
    Star = 3,
    // None is 4, not 0, so a zero-initialised value means Cash.
    None = 4,
    FamilyToken = 5,
    CapoTags = 6,
    SoldierTags = 7,
    ArtileryTags = 8,
    GearMaterialCommon = 9,
    // The gear materials are not consecutive: the numbers jump from 9 to 18 after the common one.
    GearMaterialRare = 18,
    GearMaterialEpic = 19,
    GearMaterialLegendary = 20,
    ChristmasClue = 1993,
    ChristmasBall = 1994,
    VipRewards = 1995,
    AbilityPoints = 1996,
    DoubleAbilityPoints = 1997,
    Power = 1998,
    DailyJobPoints = 1999,
    HolidayEvent = 2002,
    TechPoint = 9996,
    FamilyCash = 9997,
    BlackCredit = 9998,
    MarketCredits = 9999,
    MarketRuby = 10000,
    Vip = 10001,
    RankPoints = 10002,
    AllianceRankPoints = 10003,
    DontBuyVIP = 10004,
    Shields = 10005,
    Engineers = 10006
};
