# All that stories may name: kind, name, number, and what it is.

bg hills 1 adv_bg_hills
bg town 2 adv_bg_town
bg forest 3 adv_bg_forest
bg ruins 4 adv_bg_ruins
bg night 5 adv_bg_night
bg storehouse 6 adv_bg_storehouse
bg shore 7 adv_bg_shore

still letter 1 adv_still_letter
still handle 2 adv_still_handle
still card 3 adv_still_card

# Stages by their numbers in BATTLE_BG_MST; scenery by its stage, the object that has the animator, and a trigger.
stage hills 1 1
stage tower 2 2
stage bridge 3 3
scenery cogs-stop 1 tower gears stumble
scenery cogs-turn 2 tower gears turn

face calm 1 face-calm
face glad 2 face-glad
face cross 3 face-cross
face startled 4 face-startled
face closed 5 face-closed

# Each has a template "ot_adv_NAME_spn"; the second number is that of CHARACTER_MST, for the doll.
cast ren 101 101001 feet=0,-430: レン | Ren
cast hina 102 102001 feet=0,-430: ヒナ | Hina
cast gou 103 103001 feet=0,-430: ゴウ | Gou
cast mio 104 104001 feet=0,-430: ミオ | Mio
cast yoru 105 105001 feet=0,-410: ヨル | Yoru
cast clock 201 906 feet=0,-430: ゴロンボン | Gorombon
cast brolly 202 902 feet=0,-410: 大きな傘 | Large Umbrella
cast drop 203 901 feet=0,-370: 水たまり | Puddle

emote surprise 1
emote question 2
emote joy 3
emote anger 4
emote sweat 5
emote silence 6

effect splash 1 story-splash
effect sparks 2 story-sparks
screen sepia 1 adv_sepia
screen rain 2 story-rain type=EnvEffect

# By their numbers in SOUND_MST.
music calm 1 10601
music odd 2 10602
music tense 3 10603
sound steps 1 600010
sound paper 2 600020
sound splash 3 600030
sound bell 4 600040
sound cogs 5 600050
sound thud 6 600060
sound rain 7 600070
voice found 2200002
