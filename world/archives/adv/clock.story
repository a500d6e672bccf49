# The great clock stopped itself. Told at the top of the tower, just before it fights.
fade in time=0.1
film 1
stage tower
music tense
cinema on
doll clock at=-4.2,0,3 scale=1.15
doll ren at=3.2,0,0.4
doll hina at=4.6,0,1.4
act clock idle_left turn=left
camera at=-6.4,6.4,12 far=16 tilt=0
sound cogs
fade in time=0.8 &
wait 0.4
slide at=-3.4,2,2 far=17 time=3 &
: 塔のてっぺん。\n歯車だけが回っていた。\n針は、ぴくりともしない。 | At the top of the tower only the gears were turning. The hands stood still.
clear
sound steps
walk ren at=-0.4,0,0.4 time=1.1 &
walk hina at=0.6,0,1.8 time=1.3 &
slide at=-2.1,2,2 far=21 time=1.3
camera at=-4.2,2.4,3 far=14
clock: <color=#6b3fb0>見るな。どうせ、いやな顔をする。</color> | <color=#6b3fb0>Don't look. You will only make a face.</color>
clock: <color=#6b3fb0>「もうこんな時間」\n「まだこんな時間」。\n三百年、そればかりだ。</color> | <color=#6b3fb0>"So late already." "Still so early." Three hundred years of that.</color>
camera at=0,1.3,1 far=11
act ren win_loop
ren: 四風郵便です。\n町のみんなが、こまっています。 | Four Winds Post. The whole town is waiting for you.
act ren
camera at=-4.2,2.4,3 far=12
act clock atk once turn=right
sound thud
shake width=1.2
shake off after=0.4
emote clock anger at=0.2,1.2 &
clock: <color=#6b3fb0><size=34>知ったことか！</size>\nわしに手紙など、来たことがない！</color> | <color=#6b3fb0><size=34>Let them wait!</size>\nI have never had one letter!</color>
act clock
clear
music off
camera at=-2.1,2,2 far=20
sound steps pitch=0.8 volume=0.6
walk hina at=-1.6,0,1.8 time=1.4 &
emote ren sweat &
slide at=-2.5,2,2 far=18 time=1.8
hina speed=4: ねえ、時計さん。<wait=0.6>\n……元気？ | Hello, clock.<wait=0.6>\n…How are you?
camera at=-4.6,3.8,8 far=18 tilt=3
scenery cogs-stop
sound cogs pitch=0.7
emote clock surprise at=0.2,1.2 &
: 歯車がひとつ、つまずいた。 | One gear stumbled.
slide at=-4.2,2.6,3 far=11 time=2.4 &
clock speed=5: <color=#6b3fb0>……時間のほかのことを聞かれたのは、\nはじめてだ。</color> | <color=#6b3fb0>…Nobody has ever asked me anything but the time.</color>
emote clock silence at=0.2,1.2 &
clock: <color=#6b3fb0>こういうとき、どんな顔をすればいい。\nわしには、文字盤しかない。</color> | <color=#6b3fb0>What face does one make? I have only the one, and it has numbers on it.</color>
music tense time=0.2
sound bell
flash times=2 color=#FFE9B0
scenery cogs-turn speed=6
shake width=1.6 speed=9
act clock etc1
effect sparks at=-4.2,2.6,2 times=0
act hina guard once
act ren guard once
slide at=-2.4,2,2 far=20 time=0.4 ease=EaseOut &
clock: <color=#6b3fb0>ええい、たまっていた時報が\nぜんぶ出る！　よけろ！</color> | <color=#6b3fb0>Oh, bother, here come all the hours I held back! Duck!</color>
ren stay=1.4: ヒナ、下がって！　受けとめるぞ！ | Hina, get back! We'll sign for them!
clear
shake off time=0.2
scenery cogs-turn
cinema off
encounter
