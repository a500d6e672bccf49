# They look for their owners.
stage bridge
music odd
doll brolly as=first at=-1,0,1 turn=right scale=1.5
doll brolly as=second at=-3.2,0,1.8
doll brolly as=third at=-4.6,0,0.2 scale=0.9
doll brolly as=fourth at=-6.2,0,1.4
doll brolly as=last at=-8.5,0,0.4 scale=0.55
doll ren at=10.2,0,0.4
doll mio at=9.2,0,2.2
camera at=-2.4,1.6,0 far=15
follow first
sound steps
walk first at=6.4,0,1 time=6 &
walk second at=4.6,0,2.6 time=6 &
walk third at=4.2,0,0 time=6 &
walk fourth at=2.6,0,1.4 time=6 &
walk last at=0.6,0,0.4 time=6 &
fade in &
wait 0.6
: その朝、雨やどりの橋は\n傘でいっぱいだった。\n空は、よく晴れていた。 | That morning Shelter Bridge was full of umbrellas. There was not a cloud to speak of.
slide at=8.2,1.6,0 far=17 time=0.9 &
emote ren surprise &
: 郵便は、そこで止まった。 | And there the post came to a halt.
fade out time=0.25
remove ren
remove mio
camera at=4.4,0.4,0 far=17 tilt=14
enter ren at=-180 time=0 &
enter mio at=180 time=0 &
fade in time=0.25
ren startled: ミオ！　港いちばんの速達が、\nどうして立ち止まってるんだ？ | Mio! The fastest express in the harbour, and you're standing still?
mio cross speed=1: 四十二本！　全員わすれもの、\n全員ふきげん、全員よけてくれない！\nこっちは速達なのに！ | Forty-two! All forgotten, all cross, and not one will step aside! And I'm express!
ren calm: どこへ行くんだろう。 | Where are they going?
mio calm: 持ち主のところ。 | To their owners.
ren: 道は知ってるのか？ | Do they know the way?
mio closed: 知らないよ。\n傘は、いつも上しか見てないもの。 | Of course not. An umbrella only ever looks up.
music calm
mio startled: あ。<wait=0.3>いちばん大きい子の、柄のところ。 | Oh.<wait=0.3> The big one. Look at its handle.
sound paper
still handle at=0,350 &
: 名ふだには、子どもの字。\n「なくしたら　とどけてください」 | A label, in a child's writing:\n"If lost, please bring home."
mio closed: ……ずいぶん古い字。\nこの子、もう大人になってるね。 | …That ink is old. Whoever wrote it has grown up by now.
ren glad: 宛名があるなら、郵便だ。\n何年おくれでも届ける。 | If it has an address, it's post. However late it is.
still handle off
leave ren &
leave mio &
clear
music odd
slide at=6.2,1.5,0 far=11 time=0.6
sound thud pitch=1.4
act first etc1
emote first anger at=-0.2,-0.8 &
brolly: さわるな。わしは、むかえを待っとる。\n<wait=0.4>すぐもどると、言われたんだ。 | Hands off. I am waiting to be collected.<wait=0.4> She said she'd be right back.
act first
slide at=4,1.6,0 far=20 time=0.7 &
act second atk
act third atk
act fourth atk
act last atk
emote last anger &
: 四十二本が、いっせいにひらいた。 | Forty-two umbrellas opened at once.
fade out
